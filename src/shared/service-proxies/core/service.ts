import { HttpClient, HttpErrorResponse, HttpHeaders, HttpResponse } from '@angular/common/http';
import { inject, InjectionToken } from '@angular/core';
import { catchError, map, mergeMap, Observable, of, throwError } from 'rxjs';
import { isDate, readDate, type Dayjs } from '@platform/date';
import { lowerFirst, upperFirst } from '@platform/first-letter';
import { ApiException } from './api-exception';
import type { RecordClass } from './record';

/** The address of the server in use; every path is appended to it. */
export const API_BASE_URL = new InjectionToken<string>('API_BASE_URL');

type Answer = HttpResponse<Body> | HttpErrorResponse;
type Query = Record<string, unknown>;

class Required {
  constructor(readonly value: unknown) {}
}
class Payload {
  constructor(
    readonly value: unknown,
    readonly query: Query,
  ) {}
}

/** Marks a query argument that must be given. */
export function required(value: unknown): unknown {
  return new Required(value);
}

/** The request's JSON body, with query arguments where an operation has both. */
export function body(value: unknown, query: Query = {}): Payload {
  return new Payload(value, query);
}

/** Turns the parsed JSON of an answer (null when it was empty) into an operation's result. */
export type Result<T> = (json: unknown) => T;

export const plainResult =
  <T>(): Result<T | null> =>
  (json) =>
    json as T | null;
export const plainListResult =
  <T>(): Result<T[] | null> =>
  (json) =>
    Array.isArray(json) ? [...json] : null;
export const recordList =
  <T>(type: RecordClass<T>): Result<T[] | null> =>
  (json) =>
    Array.isArray(json) ? json.map((item) => type.fromJS(item) as T) : null;
export const dateTimeResult: Result<Dayjs | null> = (json) => (json ? readDate(json as string) : null);

interface Options {
  /** The web view's cookies for the server's origin go with the request. */
  withCredentials?: boolean;
  /** Sends the arguments unchecked and the body as ordinary JSON, null members included. */
  unchecked?: boolean;
}

interface Operation<A extends unknown[], T> {
  verb: string;
  request: (...args: A) => Query | Payload;
  result?: Result<T>;
  options: Options;
}

function verb(name: string) {
  // A record class stands for a result of its own; without a result the answer's body is ignored.
  function operation<A extends unknown[]>(request: (...args: A) => Query | Payload): Operation<A, null>;
  function operation<A extends unknown[], T>(
    request: (...args: A) => Query | Payload,
    result: RecordClass<T> | Result<T>,
    options?: Options,
  ): Operation<A, T>;
  function operation<A extends unknown[], T>(
    request: (...args: A) => Query | Payload,
    result?: RecordClass<T> | Result<T>,
    options: Options = {},
  ): Operation<A, T> {
    const read = result && ('fromJS' in result ? (json: unknown) => result.fromJS(json) as T : result);
    return { verb: name, request, result: read, options };
  }
  return operation;
}

export const get = verb('GET');
export const post = verb('POST');
export const put = verb('PUT');
export const remove = verb('DELETE');

/** The request of an operation without arguments. */
export const none = (): Query => ({});

// Any operation, whatever its arguments.
type AnyOperation = Operation<any, any>; // eslint-disable-line @typescript-eslint/no-explicit-any
type Methods<O> = { [K in keyof O]: O[K] extends Operation<infer A, infer T> ? (...args: A) => Observable<T> : never };
type Handlers<O> = {
  [K in keyof O & string as `process${Capitalize<K>}`]: O[K] extends Operation<any, infer T> // eslint-disable-line @typescript-eslint/no-explicit-any
    ? (response: Answer) => Observable<T>
    : never;
};

/**
 * Makes the base class of a service proxy from its operations. The path follows from the names:
 * `getBills` of `service('Bill', …)` is `/api/services/app/Bill/GetBills`.
 */
export function service<O extends Record<string, AnyOperation>>(
  name: string,
  operations: O,
  folder = '/api/services/app/',
) {
  class ServiceProxy {
    constructor(
      protected readonly http = inject(HttpClient),
      public baseUrl = inject(API_BASE_URL, { optional: true }) ?? '',
    ) {}
  }
  const methods = ServiceProxy.prototype as unknown as Record<string, unknown>;
  for (const [key, operation] of Object.entries(operations)) {
    const path = `${folder}${name}/${upperFirst(key)}`;
    const handler = `process${upperFirst(key)}`;
    methods[handler] = (response: Answer) => processAnswer(operation, response);
    methods[key] = function (
      this: { http: HttpClient; baseUrl: string } & Record<string, (r: Answer) => Observable<unknown>>,
      ...args: unknown[]
    ) {
      return send(this.http, this.baseUrl + path, operation, args).pipe(
        catchError((error) => (error instanceof HttpErrorResponse ? of(error) : throwError(() => error))),
        mergeMap((answer) => this[handler](answer)),
      );
    };
  }
  return ServiceProxy as unknown as new (
    http?: HttpClient,
    baseUrl?: string,
  ) => { baseUrl: string } & Methods<O> & Handlers<O>;
}

function send(http: HttpClient, address: string, operation: AnyOperation, args: unknown[]): Observable<Answer> {
  const request = operation.request(...args);
  const { unchecked, withCredentials } = operation.options;
  const payload = request instanceof Payload && request.value !== undefined ? request : undefined;
  const query = request instanceof Payload ? request.query : request;
  const parts = Object.entries(query).flatMap(([key, value]) => queryParts(key, value, unchecked));

  let headers = new HttpHeaders();
  if (payload) headers = headers.set('Content-Type', unchecked ? 'application/json' : 'application/json-patch+json');
  if (operation.result) headers = headers.set('Accept', unchecked ? 'application/json' : 'text/plain');

  return http.request(operation.verb, address + (parts.length ? '?' + parts.join('&') : ''), {
    body: payload && (unchecked ? JSON.stringify(payload.value) : bodyText(payload.value)),
    headers,
    withCredentials,
    observe: 'response',
    responseType: 'blob',
  });
}

function queryParts(key: string, argument: unknown, unchecked?: boolean): string[] {
  const value = argument instanceof Required ? argument.value : argument;
  const name = lowerFirst(key);
  if (argument instanceof Required && (value === undefined || value === null))
    throw new Error(`The parameter '${name}' must be defined and cannot be null.`);
  if (value === null && !unchecked) throw new Error(`The parameter '${name}' cannot be null.`);
  if (value === undefined) return [];
  return (Array.isArray(value) ? value : [value]).map(
    (item) => `${key}=${encodeURIComponent(isDate(item) ? (item.toJSON() ?? '') : String(item))}`,
  );
}

/** The server never gets a null member, at any depth; null elements of lists stay. */
function bodyText(value: unknown): string {
  if (value === null) return 'null';
  return JSON.stringify(value, function (this: unknown, _key, member) {
    return member === null && !Array.isArray(this) ? undefined : member;
  });
}

function processAnswer<T>({ result }: Operation<never, T>, response: Answer): Observable<T | null> {
  const failed = response instanceof HttpErrorResponse;
  const content = failed ? response.error : response.body;
  const body = isBody(content) ? content : null;
  if (!failed && response.status === 204) return of(null);
  if (failed || response.status !== 200)
    return blobToText(body).pipe(
      mergeMap((text) =>
        throwApiException('An unexpected server error occurred.', response.status, text, headerMap(response.headers)),
      ),
    );
  return result ? bodyToJson(body).pipe(map(result)) : of(null);
}

function headerMap(headers: HttpHeaders): Record<string, string> {
  return Object.fromEntries(headers.keys().map((key) => [key, headers.get(key) ?? '']));
}

/**
 * A body of JSON never becomes a blob: the web view keeps those in another process, and a slow phone would wait for
 * that several times before the first screen stands.
 */
export class TextBody {
  readonly size: number;

  constructor(
    readonly text: string,
    readonly type: string,
  ) {
    this.size = text.length;
  }
}
/** JSON that has been parsed on its way: a slow phone would wait for a second time. */
export class ParsedBody {
  constructor(readonly value: unknown) {}
}
export type Body = Blob | TextBody;

export function bodyOf(content: ArrayBuffer, type: string | null): Body {
  if (type?.includes('json')) return new TextBody(new TextDecoder().decode(content), type);
  return new Blob([content], { type: type ?? '' });
}

export function isBody(value: unknown): value is Body | ParsedBody {
  return value instanceof ParsedBody || value instanceof TextBody || value instanceof Blob;
}

/** Null when there is none. */
function bodyToJson(body: Body | ParsedBody | null): Observable<unknown> {
  if (body instanceof ParsedBody) return of(body.value);
  return blobToText(body).pipe(map((text) => (text ? JSON.parse(text) : null)));
}

/** Older web views have no `Blob.text()`. */
export function blobToText(body: Body | ParsedBody | null): Observable<string> {
  if (body instanceof ParsedBody) return of(JSON.stringify(body.value));
  if (!body || body instanceof TextBody) return of(body?.text ?? '');
  return new Observable((observer) => {
    const reader = new FileReader();
    reader.onload = () => {
      observer.next(reader.result as string);
      observer.complete();
    };
    reader.onerror = () => observer.error(reader.error);
    reader.readAsText(body);
  });
}

export function throwApiException(
  message: string,
  status: number,
  response: string,
  headers: Record<string, string>,
): Observable<never> {
  return throwError(() => new ApiException(message, status, response, headers));
}
