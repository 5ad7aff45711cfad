import { dateTime, json, listResult, record, text } from '@api/core/record';

export class UserLoginAttemptDto extends record({
  tenancyName: text,
  userNameOrEmail: text,
  clientIpAddress: text,
  clientName: text,
  browserInfo: text,
  result: json,
  creationTime: dateTime,
}) {}

export class ListResultDtoOfUserLoginAttemptDto extends listResult(() => UserLoginAttemptDto) {}
