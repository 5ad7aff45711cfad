/*
 * Declares the calls that sign users in and out, renew tokens and switch accounts. Sign-in models
 * go through body(), while single tokens are passed as plain named parameters.
 */
import { Injectable } from '@angular/core';
import { body, get, none, plainResult, post, recordList, service } from '@api/core/service';
import {
  AuthenticateModel,
  AuthenticateResultModel,
  ExternalAuthenticateModel,
  ExternalAuthenticateResultModel,
  ExternalLoginProviderInfoModel,
  ImpersonatedAuthenticateResultModel,
  RefreshTokenResult,
  SendTwoFactorAuthCodeModel,
  SwitchedAccountAuthenticateResultModel,
} from './token-auth-records';

/**
 * Shared by the four calls that ask the browser to send cookies across origins too.
 */
const withCredentials = { withCredentials: true };

/**
 * The third argument, '/api/', sets this service apart from the others here, which pass only a
 * name and their calls. authenticate and appAuthenticate take the same model and return the same
 * result, but only appAuthenticate adds withCredentials. logOut is a get, not a post, and declares
 * no result.
 */
@Injectable({ providedIn: 'root' })
export class TokenAuthServiceProxy extends service(
  'TokenAuth',
  {
    hasOpenId: get(none, plainResult<unknown>(), withCredentials),
    hasOpenIdAndRelatedUser: get(none, plainResult<unknown>(), withCredentials),
    weiXinAuthenticate: post((model: AuthenticateModel) => body(model), AuthenticateResultModel, withCredentials),
    appAuthenticate: post((model: AuthenticateModel) => body(model), AuthenticateResultModel, withCredentials),
    authenticate: post((model: AuthenticateModel) => body(model), AuthenticateResultModel),
    refreshToken: post((refreshToken?: string) => ({ refreshToken }), RefreshTokenResult),
    logOut: get(none),
    sendTwoFactorAuthCode: post((model: SendTwoFactorAuthCodeModel) => body(model)),
    impersonatedAuthenticate: post(
      (impersonationToken?: string) => ({ impersonationToken }),
      ImpersonatedAuthenticateResultModel,
    ),
    linkedAccountAuthenticate: post(
      (switchAccountToken?: string) => ({ switchAccountToken }),
      SwitchedAccountAuthenticateResultModel,
    ),
    getExternalAuthenticationProviders: get(none, recordList(ExternalLoginProviderInfoModel)),
    externalAuthenticate: post((model: ExternalAuthenticateModel) => body(model), ExternalAuthenticateResultModel),
    testNotification: get((message?: string, severity?: unknown) => ({ message, severity })),
  },
  '/api/',
) {}
