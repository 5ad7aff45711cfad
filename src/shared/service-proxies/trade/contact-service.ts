import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, post, service } from '@api/core/service';
import { type CreateContactDto, PagedResultDtoOfContactListDto } from '@api/trade/contact-records';

const contactQuery = (appUserId?: Id, sorting?: string, maxResultCount?: number, skipCount?: number) => ({
  AppUserId: appUserId,
  Sorting: sorting,
  MaxResultCount: maxResultCount,
  SkipCount: skipCount,
});

@Injectable({ providedIn: 'root' })
export class ContactServiceProxy extends service('Contact', {
  getContacts: get(contactQuery, PagedResultDtoOfContactListDto),
  getContactsToExcel: get(contactQuery, FileDto),
  uploadContact: post((contact: CreateContactDto) => body(contact)),
  uploadContactList: post((contacts: CreateContactDto[]) => body(contacts)),
}) {}
