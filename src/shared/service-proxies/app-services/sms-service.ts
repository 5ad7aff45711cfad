import { Injectable } from '@angular/core';
import { body, post, service } from '@api/core/service';

@Injectable({ providedIn: 'root' })
export class SmsServiceProxy extends service('Sms', {
  sendSenderBillRemindSms: post((input: unknown) => body(input)),
  sendReceiverBillRemindSms: post((input: unknown) => body(input)),
  sendReceiverConfirmationRemindSms: post((input: unknown) => body(input)),
  sendTransportationRemindSms: post((input: unknown) => body(input)),
}) {}

/** Not available for injection: whoever needs it constructs it. */
@Injectable({ providedIn: 'root' })
export class ValidationCodeServiceProxy extends service(
  'ValidationCode',
  {
    sendSmsValidationCode: post((phoneNumber?: string) => ({ PhoneNumber: phoneNumber })),
    sendVoiceValidationCode: post((phoneNumber?: string) => ({ PhoneNumber: phoneNumber })),
  },
  '/api/',
) {}
