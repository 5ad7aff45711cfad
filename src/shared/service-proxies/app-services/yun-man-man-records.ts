import { dateTime, flag, id, record, text } from '@api/core/record';

export class GetYMMTokenResult extends record({ token: text, expirationTime: dateTime }) {}

export class YunManManSettingsEditDto extends record({
  tenantId: id,
  useYunManMan: flag,
  useTestBaseUrl: flag,
  testBaseUrl: text,
  baseUrl: text,
  clientId: text,
  clientSecret: text,
}) {}

/** An order of the freight platform, handed on as it came; amounts are in hundredths of the currency unit. */
export interface FreightOrder {
  truckNumber?: string;
  driverName?: string;
  driverMobile?: string;
  remarks?: string;
  cargoInfo?: { description?: string };
  protocolInfo?: {
    startName?: string;
    loadAddress?: string;
    endName?: string;
    unLoadAddress?: string;
    /** In metres. */
    agreementTruckLength?: number | string;
    arriveMoney?: number | string;
    receiptMoney?: number | string;
    /** ISO 8601 text or milliseconds since 1970. */
    loadTime?: number | string;
    unLoadTime?: number | string;
  };
}
