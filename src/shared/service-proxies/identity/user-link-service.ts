import { Injectable } from '@angular/core';
import { body, get, none, post, service } from '@api/core/service';
import {
  LinkToUserInput,
  ListResultDtoOfLinkedUserDto,
  PagedResultDtoOfLinkedUserDto,
  UnlinkUserInput,
} from './user-link-records';

@Injectable({ providedIn: 'root' })
export class UserLinkServiceProxy extends service('UserLink', {
  linkToUser: post((input: LinkToUserInput) => body(input)),
  getLinkedUsers: get(
    (maxResultCount?: number, skipCount?: number, sorting?: string) => ({
      MaxResultCount: maxResultCount,
      SkipCount: skipCount,
      Sorting: sorting,
    }),
    PagedResultDtoOfLinkedUserDto,
  ),
  getRecentlyUsedLinkedUsers: get(none, ListResultDtoOfLinkedUserDto),
  unlinkUser: post((input: UnlinkUserInput) => body(input)),
}) {}
