import { mapOf, named, record } from '@api/core/record';

/** What an edition carries for each payment gateway. */
export class AdditionalData extends record({
  paypal: named('Paypal', mapOf<unknown>()),
  stripe: named('Stripe', mapOf<unknown>()),
  aliPay: named('AliPay', mapOf<unknown>()),
  weChatPay: named('WeChatPay', mapOf<unknown>()),
  unionPay: named('UnionPay', mapOf<unknown>()),
  jD: named('JD', mapOf<unknown>()),
}) {}
