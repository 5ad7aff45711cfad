import { dateTime, flag, id, json, number, paged, record, text } from '@api/core/record';

export class ContactListDto extends record({
  rowNumber: number,
  name: text,
  numberType: json,
  number: json,
  creationTime: dateTime,
  appUserId: id,
  isActive: flag,
}) {}
export class PagedResultDtoOfContactListDto extends paged(() => ContactListDto) {}

export class CreateContactDto extends record({ name: text, numberType: json, number: json }) {}
