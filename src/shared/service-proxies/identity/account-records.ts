/*
 * Defines the inputs and results of account calls: tenant lookup, registration, password reset,
 * email activation, impersonation and switching to a linked account. The last two follow one
 * pattern, in which ids go in and a token with a tenancy name comes back.
 */
import { flag, id, json, memberOf, record, text } from '@api/core/record';
import type { TenantAvailabilityState } from './enums';

export class IsTenantAvailableInput extends record({ tenancyName: text }) {}

/** Whether a tenant may be used; the address of its server ends in one character too many. */
export class IsTenantAvailableOutput extends record({
  state: memberOf<typeof TenantAvailabilityState>(),
  tenantId: id,
  serverRootAddress: text,
}) {}

export class ResolveTenantIdInput extends record({ c: json }) {}

export class RegisterInput extends record({
  name: text,
  surname: text,
  userName: text,
  emailAddress: text,
  password: text,
  captchaResponse: text,
}) {}

/**
 * Holds only a flag and no token, so a caller learns whether login is possible, not who is logged
 * in.
 */
export class RegisterOutput extends record({ canLogin: flag }) {}

export class SendPasswordResetCodeInput extends record({ emailAddress: text }) {}

/**
 * Names the user by id and carries the reset code with the new password, whereas asking for the
 * code takes only an email address.
 */
export class ResetPasswordInput extends record({
  userId: id,
  resetCode: text,
  password: text,
  returnUrl: text,
  singleSignIn: json,
  c: json,
}) {}

export class ResetPasswordOutput extends record({ canLogin: flag, userName: text }) {}

export class SendEmailActivationLinkInput extends record({ emailAddress: text }) {}
export class ActivateEmailInput extends record({ userId: id, confirmationCode: text, c: json }) {}

export class ImpersonateInput extends record({ tenantId: id, userId: id }) {}
export class ImpersonateOutput extends record({ impersonationToken: text, tenancyName: text }) {}

export class SwitchToLinkedAccountInput extends record({ targetTenantId: id, targetUserId: id }) {}
export class SwitchToLinkedAccountOutput extends record({ switchAccountToken: text, tenancyName: text }) {}
