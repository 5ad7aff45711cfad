import { id, json, record, text } from '@api/core/record';

/** What a web page inside WeChat configures its JS-SDK with. */
export class JsSdkUiPackage extends record({ appId: text, timestamp: json, nonceStr: text, signature: text }) {}

export class WeiXinSettingsEditDto extends record({
  tenantId: id,
  appTenantId: id,
  publicNumberName: text,
  weiXinNumber: text,
  appId: text,
  appSecret: text,
  token: text,
  encodingAESKey: text,
  menu: text,
  defaultResponseMessage: text,
  publicNumberQRCodeImageUrl: text,
  serviceUrl: text,
  templateJumpUrl: text,
  exceptionTemplateId: text,
  companyRegistrationTemplateId: text,
  appointmentOrderTemplateId: text,
  objectPositionTemplateId: text,
  senderBillTemplateId: text,
  receiverBillTemplateId: text,
  receiverConfirmationTemplateId: text,
  transportationTemplateId: text,
}) {}
