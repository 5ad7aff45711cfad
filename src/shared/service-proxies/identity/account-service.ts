/*
 * Describes the account calls that deal with tenants, registration, passwords, email activation
 * and acting as another user. Sending a reset code or activation link and activating an email
 * declare no result, so a caller learns only that the call completed or failed.
 */
import { Injectable } from '@angular/core';
import { body, none, plainResult, post, service } from '@api/core/service';
import {
  ActivateEmailInput,
  ImpersonateInput,
  ImpersonateOutput,
  IsTenantAvailableInput,
  IsTenantAvailableOutput,
  RegisterInput,
  RegisterOutput,
  ResetPasswordInput,
  ResetPasswordOutput,
  ResolveTenantIdInput,
  SendEmailActivationLinkInput,
  SendPasswordResetCodeInput,
  SwitchToLinkedAccountInput,
  SwitchToLinkedAccountOutput,
} from './account-records';

/**
 * Going back to the impersonator takes no argument and returns the same class as impersonating, so
 * one token handler can serve both directions. Resolving a tenant id returns an unknown value that
 * the caller must narrow.
 */
@Injectable({ providedIn: 'root' })
export class AccountServiceProxy extends service('Account', {
  isTenantAvailable: post((input: IsTenantAvailableInput) => body(input), IsTenantAvailableOutput),
  resolveTenantId: post((input: ResolveTenantIdInput) => body(input), plainResult<unknown>()),
  register: post((input: RegisterInput) => body(input), RegisterOutput),
  sendPasswordResetCode: post((input: SendPasswordResetCodeInput) => body(input)),
  resetPassword: post((input: ResetPasswordInput) => body(input), ResetPasswordOutput),
  sendEmailActivationLink: post((input: SendEmailActivationLinkInput) => body(input)),
  activateEmail: post((input: ActivateEmailInput) => body(input)),
  impersonate: post((input: ImpersonateInput) => body(input), ImpersonateOutput),
  backToImpersonator: post(none, ImpersonateOutput),
  switchToLinkedAccount: post((input: SwitchToLinkedAccountInput) => body(input), SwitchToLinkedAccountOutput),
}) {}
