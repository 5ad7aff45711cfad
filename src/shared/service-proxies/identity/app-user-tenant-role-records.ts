import { dateTime, id, memberOf, record, text } from '@api/core/record';
import type { TenantRoleTypeEnum } from './enums';

/** What the owner of a phone number is to a tenant. */
export class AppUserTenantRoleListDto extends record({
  tenantId: id,
  tenantRoleType: memberOf<typeof TenantRoleTypeEnum>(),
  phoneNumber: text,
  tenantName: text,
  lastModificationTime: dateTime,
  lastModifierUserId: id,
  creationTime: dateTime,
  creatorUserId: id,
  id,
}) {}
