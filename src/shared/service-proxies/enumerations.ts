import * as appServices from './app-services/enums';
import * as commerce from './commerce/enums';
import * as common from './common/enums';
import * as finance from './finance/enums';
import * as identity from './identity/enums';
import * as tenancy from './tenancy/enums';
import * as trade from './trade/enums';
import * as transport from './transport/enums';
import * as waybills from './waybills/enums';
import { ReturnCode } from './identity/wechat-return-codes';

/** Every enumeration of the server by its name, which minifying can't change here. */
export const enumerations: Readonly<Record<string, object | undefined>> = {
  ...appServices,
  ...commerce,
  ...common,
  ...finance,
  ...identity,
  ...tenancy,
  ...trade,
  ...transport,
  ...waybills,
  ReturnCode,
};
