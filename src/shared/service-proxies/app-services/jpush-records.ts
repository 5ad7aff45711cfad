import { flag, id, json, number, paged, record, text } from '@api/core/record';
import { auditTrail } from '@api/common/field-groups';

/** A push message that was sent. */
export class SendJPushListDto extends record({
  tenantId: id,
  alias: text,
  registrationId: text,
  sendNo: json,
  msgId: json,
  title: text,
  content: text,
  extras: text,
  errorCode: json,
  errorMessage: text,
  isGetReport: flag,
  reportQueryCount: number,
  ...auditTrail,
}) {}
export class PagedResultDtoOfSendJPushListDto extends paged(() => SendJPushListDto) {}
