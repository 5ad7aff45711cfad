/*
 * Declares the calls with which users manage their own profile, sign-in extras and pictures.
 * Records go through body(), while picture lookups and setRegistrationId build plain parameters.
 * Phone verification takes two calls: sendVerificationSms, then verifySmsCode with the code
 * received.
 */
import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { body, get, none, plainResult, post, put, service } from '@api/core/service';
import {
  ChangePasswordInput,
  ChangeUserLanguageDto,
  CurrentUserProfileEditDto,
  GetPasswordComplexitySettingOutput,
  GetProfilePictureOutput,
  SendVerificationSmsInputDto,
  UpdateGoogleAuthenticatorKeyOutput,
  UpdateProfilePictureInput,
  VerifySmsCodeInputDto,
} from './profile-records';
import { WeixinUserInfoResult } from './wechat-records';

/**
 * getFriendProfilePictureById takes three arguments of type Id, in the order picture, user,
 * tenant, so the compiler can't catch a mix-up. Its parameters are PascalCase, but
 * getProfilePictureById sends profilePictureId in camelCase. A profile is best read before it's
 * saved, since both calls use the same full record.
 */
@Injectable({ providedIn: 'root' })
export class ProfileServiceProxy extends service('Profile', {
  getCurrentUserProfileForEdit: get(none, CurrentUserProfileEditDto),
  disableGoogleAuthenticator: post(none),
  updateGoogleAuthenticatorKey: put(none, UpdateGoogleAuthenticatorKeyOutput),
  sendVerificationSms: post((input: SendVerificationSmsInputDto) => body(input)),
  verifySmsCode: post((input: VerifySmsCodeInputDto) => body(input)),
  prepareCollectedData: post(none),
  updateCurrentUserProfile: put((input: CurrentUserProfileEditDto) => body(input)),
  changePassword: post((input: ChangePasswordInput) => body(input)),
  updateProfilePicture: put((input: UpdateProfilePictureInput) => body(input)),
  getPasswordComplexitySetting: get(none, GetPasswordComplexitySettingOutput),
  getProfilePicture: get(none, GetProfilePictureOutput),
  getFriendProfilePictureById: get(
    (profilePictureId?: Id, userId?: Id, tenantId?: Id) => ({
      ProfilePictureId: profilePictureId,
      UserId: userId,
      TenantId: tenantId,
    }),
    GetProfilePictureOutput,
  ),
  getProfilePictureById: get((profilePictureId?: Id) => ({ profilePictureId }), GetProfilePictureOutput),
  changeLanguage: post((input: ChangeUserLanguageDto) => body(input)),
  setRegistrationId: post((registrationId?: Id) => ({ registrationId }), plainResult<unknown>()),
  getWeiXinUserInfo: get(none, WeixinUserInfoResult),
  clearOpenId: post(none),
}) {}
