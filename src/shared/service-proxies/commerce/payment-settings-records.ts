import { flag, number, owned, record, text } from '@api/core/record';

export class AliPaySettingsEditDto extends record({
  appId: text,
  appPrivateKey: text,
  appPublicKey: text,
  m_ApiUrl: text,
  sys_Service_Provider_Id: text,
  userName: text,
  loginAccount: text,
  isSign: flag,
  refundTimeLimit: number,
}) {}

/** `sP_` marks the fields of a service provider, `sub_` those of the merchant that it serves. */
export class WeChatPaySettingsEditDto extends record({
  isCommonMerchant: flag,
  appId: text,
  mchId: text,
  key: text,
  certPath: text,
  certPassword: text,
  notifyUrl: text,
  mchName: text,
  sP_AppId: text,
  sP_MchId: text,
  sP_Key: text,
  sP_CertPath: text,
  sP_CertPassword: text,
  sP_NotifyUrl: text,
  sP_MchName: text,
  sub_AppId: text,
  sub_MchId: text,
  sub_MchName: text,
}) {}

export class PaymentSettingsEditDto extends record({
  aliPay: owned(() => AliPaySettingsEditDto),
  weChatPay: owned(() => WeChatPaySettingsEditDto),
}) {}

export class AliPayAuthSignDto extends record({
  isAuth: flag,
  userId: text,
  authAppId: text,
  userName: text,
  loginAccount: text,
  isSign: flag,
}) {}

export class AliPayAuthSignLinkAndQRCode extends record({
  authLink: text,
  authLinkQRCode: text,
  signLink: text,
  signLinkQRCode: text,
}) {}
