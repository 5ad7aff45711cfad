/*
 * Declares the records for the signed-in user's own profile: personal data, password, picture,
 * phone verification and language. CurrentUserProfileEditDto serves both for reading the profile
 * and for saving it.
 */
import { flag, nested, number, record, text } from '@api/core/record';
import { PasswordComplexitySetting } from '@api/tenancy/host-settings-records';

export class CurrentUserProfileEditDto extends record({
  name: text,
  surname: text,
  userName: text,
  emailAddress: text,
  phoneNumber: text,
  isPhoneNumberConfirmed: flag,
  timezone: text,
  qrCodeSetupImageUrl: text,
  isGoogleAuthenticatorEnabled: flag,
}) {}

export class UpdateGoogleAuthenticatorKeyOutput extends record({ qrCodeSetupImageUrl: text }) {}
export class SendVerificationSmsInputDto extends record({ phoneNumber: text }) {}
/**
 * Carries the phone number along with the code, so a caller must keep the number it used to
 * request the code.
 */
export class VerifySmsCodeInputDto extends record({ code: text, phoneNumber: text }) {}
export class ChangePasswordInput extends record({ currentPassword: text, newPassword: text }) {}

/** Cuts the user's picture out of an uploaded one. */
export class UpdateProfilePictureInput extends record({
  fileToken: text,
  x: number,
  y: number,
  width: number,
  height: number,
}) {}

/**
 * The setting's shape comes from the host settings, so a change there shows up here too.
 */
export class GetPasswordComplexitySettingOutput extends record({ setting: nested(() => PasswordComplexitySetting) }) {}
export class GetProfilePictureOutput extends record({ profilePicture: text }) {}
export class ChangeUserLanguageDto extends record({ languageName: text }) {}
