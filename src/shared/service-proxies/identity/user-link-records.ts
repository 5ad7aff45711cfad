import { id, listResult, paged, record, text } from '@api/core/record';

export class LinkToUserInput extends record({ tenancyName: text, usernameOrEmailAddress: text, password: text }) {}

export class LinkedUserDto extends record({ tenantId: id, tenancyName: text, username: text, id }) {}
export class PagedResultDtoOfLinkedUserDto extends paged(() => LinkedUserDto) {}
export class ListResultDtoOfLinkedUserDto extends listResult(() => LinkedUserDto) {}

export class UnlinkUserInput extends record({ tenantId: id, userId: id }) {}
