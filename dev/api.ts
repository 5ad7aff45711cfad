/*
 * Answers the requests of the client from records in memory, in place of a real server. answer()
 * finds out the user, looks up the operation by its name in the merged service tables and runs it
 * on that user's records. Results and refusals both go back in the same envelope. The records are
 * made at a user's first operation and live as long as the process.
 */
import { appServices } from './services/app-services';
import { billServices } from './services/bills';
import { financeServices } from './services/finance';
import { deviceServices } from './services/devices';
import { accountServices, signedInServices, userOf } from './services/identity';
import { lclBillServices } from './services/lcl-bills';
import { Refusal, type Call, type Data, type Services } from './services/service';
import { positionServices } from './services/positions';
import { settlementServices } from './services/settlements';
import { stationServices } from './services/stations';
import { tradeServices } from './services/trade';
import { transportServices } from './services/transport';
import { sampleData } from './sample/data';
import { userConfiguration } from './user-configuration';

interface Request {
  path: string;
  query: URLSearchParams;
  body: unknown;
  token?: string;
  origin: string;
}

/**
 * Operations for which nobody needs to be signed in. They are looked up first, so a name in both
 * tables counts as open.
 */
const open: Services = accountServices;
/**
 * If two tables had the same name, the later one would win.
 */
const protectedServices: Services = {
  ...signedInServices,
  ...appServices,
  ...deviceServices,
  ...billServices,
  ...lclBillServices,
  ...tradeServices,
  ...transportServices,
  ...positionServices,
  ...stationServices,
  ...financeServices,
  ...settlementServices,
};

/** Every user works on records of their own, so that browser stories don't disturb each other. */
const dataOfUsers = new Map<string, Data>();

function dataOf(user: string): Data {
  let data = dataOfUsers.get(user);
  if (!data) dataOfUsers.set(user, (data = sampleData()));
  return data;
}

const envelope = (rest: object): object => ({
  result: null,
  targetUrl: null,
  success: true,
  error: null,
  unAuthorizedRequest: false,
  __abp: true,
  ...rest,
});

export function answer(request: Request): { status: number; body: object } {
  const user = userOf(request.token);
  // "/api/services/app/Bill/GetBills" becomes "Bill/GetBills"; a path with only "/api/" loses just
  // that.
  const name = request.path.replace(/^\/api\/(services\/app\/)?/, '');
  try {
    // Answered before the check of the user, who may still be undefined here.
    if (request.path === '/AbpUserConfiguration/GetAll') return ok(userConfiguration(user));
    const operation = open[name] ?? protectedServices[name];
    if (!operation) return failure(404, '此服务未在示例后端中提供', name);
    if (!open[name] && !user) return failure(401, '当前用户没有登录到系统！', '请重新登录。');
    // Whoever isn't signed in works as user '', so open operations called that way share one set
    // of records.
    const call: Call = { ...request, body: request.body as Call['body'], user: user ?? '', data: dataOf(user ?? '') };
    return ok(operation(call));
  } catch (error) {
    // Only a Refusal is an answer to the user. Other errors go on to the caller.
    if (error instanceof Refusal) return failure(500, error.message, error.details);
    throw error;
  }
}

function ok(result: unknown): { status: number; body: object } {
  // JSON drops undefined, so an operation without a result answers null.
  return { status: 200, body: envelope({ result: result ?? null }) };
}

function failure(status: number, message: string, details?: string): { status: number; body: object } {
  return {
    status,
    body: envelope({ success: false, error: { code: 0, message, details }, unAuthorizedRequest: status === 401 }),
  };
}
