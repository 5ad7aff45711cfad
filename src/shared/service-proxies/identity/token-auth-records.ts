/*
 * Declares the records for signing in by password or through an external provider, for two-factor
 * codes and for renewed or switched tokens. A sign-in result may report a further step instead of
 * a finished sign-in, so its flags matter as much as its tokens.
 */
import { flag, id, json, mapOf, number, plainList, record, text } from '@api/core/record';

export class AuthenticateModel extends record({
  userNameOrEmailAddress: text,
  password: text,
  twoFactorVerificationCode: text,
  rememberClient: flag,
  twoFactorRememberClientToken: text,
  singleSignIn: json,
  returnUrl: text,
  captchaResponse: text,
}) {}

/**
 * Check requiresTwoFactorVerification and shouldResetPassword before using the tokens. The userId
 * then serves SendTwoFactorAuthCodeModel, and the code goes back in twoFactorVerificationCode.
 */
export class AuthenticateResultModel extends record({
  accessToken: text,
  encryptedAccessToken: text,
  expireInSeconds: number,
  shouldResetPassword: flag,
  passwordResetCode: text,
  userId: id,
  requiresTwoFactorVerification: flag,
  twoFactorAuthProviders: plainList<unknown>(),
  twoFactorRememberClientToken: text,
  returnUrl: text,
  refreshToken: text,
  refreshTokenExpireInSeconds: number,
}) {}

/**
 * Three results share these fields, and none of them has a refresh token.
 */
const token = { accessToken: text, encryptedAccessToken: text, expireInSeconds: number };
export class RefreshTokenResult extends record(token) {}
export class ImpersonatedAuthenticateResultModel extends record(token) {}
export class SwitchedAccountAuthenticateResultModel extends record(token) {}

export class SendTwoFactorAuthCodeModel extends record({ userId: id, provider: json }) {}

export class ExternalLoginProviderInfoModel extends record({
  name: text,
  clientId: id,
  additionalParams: mapOf<unknown>(),
}) {}

export class ExternalAuthenticateModel extends record({
  authProvider: json,
  providerKey: json,
  providerAccessCode: json,
  returnUrl: text,
  singleSignIn: json,
}) {}

/**
 * Check waitingForActivation before treating the user as signed in.
 */
export class ExternalAuthenticateResultModel extends record({
  accessToken: text,
  encryptedAccessToken: text,
  expireInSeconds: number,
  waitingForActivation: flag,
  returnUrl: text,
  refreshToken: text,
  refreshTokenExpireInSeconds: number,
}) {}
