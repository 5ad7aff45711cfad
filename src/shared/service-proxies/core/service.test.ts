/*
 * Checks the proxies that service() builds and the records that record() builds, using a small
 * order domain of its own. Angular's testing backend takes the place of the network: a test starts
 * a call, inspects the captured request or flushes an answer into it, and compares what comes out.
 * Two tables drive most of the proxy tests, one for requests and one for answers. The record tests
 * need no HTTP at all.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, type Observable } from 'rxjs';
import { readDate } from '@platform/date';
import { ApiException } from './api-exception';
import { dateTime, listOf, nested, number, owned, paged, plainList, record, text, type Id } from './record';
import {
  API_BASE_URL,
  body,
  dateTimeResult,
  get,
  none,
  plainListResult,
  post,
  put,
  recordList,
  remove,
  required,
  service,
} from './service';

class Line extends record({ name: text, weight: number }) {}
/**
 * Brings the field kinds together: plain, date, nested record, list of records and list of plain
 * values, since each is read and cleared by its own rule.
 */
class Order extends record({
  number: text,
  time: dateTime,
  first: nested(() => Line),
  lines: listOf(() => Line),
  tags: plainList<string | null>(),
}) {}
class PagedResultDtoOfOrder extends paged(() => Order) {}
class SaveOrder extends record({ order: owned(() => Order) }) {}

/**
 * The operations differ in what they exercise: a required argument, a list in the query, a body
 * beside a query, a missing result and the unchecked form.
 */
@Injectable({ providedIn: 'root' })
class OrderServiceProxy extends service('Order', {
  getOrders: post((input: Order | null) => body(input), PagedResultDtoOfOrder),
  getOrderForEdit: get((id?: Id) => ({ Id: id }), Order),
  getNumber: get((type: number, from?: unknown) => ({ NumberType: required(type), From: from }), recordList(Order)),
  getTags: get(none, plainListResult<string>()),
  getTime: get(none, dateTimeResult),
  approve: post((id: Id, index?: number | null, flag?: boolean) => ({ id, index, approve: flag }), Order),
  deleteOrders: remove((idList: Id[]) => ({ idList })),
  rename: put((id: Id, input?: unknown) => body(input, { id })),
  departs: post((id: Id | null, input: unknown) => body(input, { id }), Order, { unchecked: true }),
}) {}

describe('service proxies', () => {
  let http: HttpTestingController;
  let proxy: OrderServiceProxy;
  const path = 'https://server/api/services/app/Order/';

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: API_BASE_URL, useValue: 'https://server' },
      ],
    });
    http = TestBed.inject(HttpTestingController);
    proxy = TestBed.inject(OrderServiceProxy);
  });
  // Fails a test that leaves a request unanswered or unexamined, which also proves that the
  // refused calls sent nothing.
  afterEach(() => http.verify());

  // Null members must vanish at any depth while null list elements stay, since dropping those
  // would shift the positions of the others.
  const record2 = { number: null, lines: [{ name: 'a', weight: null }, null], other: { deep: null, kept: [null, 1] } };
  // Each row holds the name, the call, the verb, the URL after the common path, the body, the
  // Content-Type and the Accept header. A header left undefined must be absent from the request. A
  // body of null means none was sent, while the text 'null' is a body that was.
  const cases: [string, () => Observable<unknown>, string, string, string | null, string?, string?][] = [
    ['nothing given', () => proxy.getOrderForEdit(), 'GET', 'GetOrderForEdit', null, undefined, 'text/plain'],
    [
      'the name as sent',
      () => proxy.getOrderForEdit('a b&c/中'),
      'GET',
      'GetOrderForEdit?Id=a%20b%26c%2F%E4%B8%AD',
      null,
      undefined,
      'text/plain',
    ],
    [
      'a date',
      () => proxy.getNumber(3, readDate('2020-02-01T00:00:00+08:00')),
      'GET',
      'GetNumber?NumberType=3&From=2020-01-31T16%3A00%3A00.000Z',
      null,
      undefined,
      'text/plain',
    ],
    [
      'a false flag and a left-out level',
      () => proxy.approve(7, undefined, false),
      'POST',
      'Approve?id=7&approve=false',
      null,
      undefined,
      'text/plain',
    ],
    [
      'repeated keys without a result',
      () => proxy.deleteOrders([7, 'x']),
      'DELETE',
      'DeleteOrders?idList=7&idList=x',
      null,
    ],
    ['an empty list', () => proxy.deleteOrders([]), 'DELETE', 'DeleteOrders', null],
    [
      'query and body',
      () => proxy.rename(1, record2),
      'PUT',
      'Rename?id=1',
      '{"lines":[{"name":"a"},null],"other":{"kept":[null,1]}}',
      'application/json-patch+json',
    ],
    ['an absent body', () => proxy.rename(1), 'PUT', 'Rename?id=1', null],
    [
      'a null body',
      () => proxy.getOrders(null),
      'POST',
      'GetOrders',
      'null',
      'application/json-patch+json',
      'text/plain',
    ],
    [
      'only declared fields of a record',
      () => proxy.getOrders(new Order({ number: '', time: readDate('2020-01-01T00:00:00Z'), extra: 1 } as object)),
      'POST',
      'GetOrders',
      '{"number":"","time":"2020-01-01T00:00:00.000Z"}',
      'application/json-patch+json',
      'text/plain',
    ],
    [
      'the unchecked form',
      () => proxy.departs(null, { a: null }),
      'POST',
      'Departs?id=null',
      '{"a":null}',
      'application/json',
      'application/json',
    ],
  ];
  it.each(cases)('sends %s', (_name, call, method, url, content, type, accept) => {
    const result = call();
    // Nothing may go out before the subscription, because the observables are cold.
    http.expectNone(() => true);
    result.subscribe();
    const { request } = http.expectOne(path + url);
    expect(request).toMatchObject({ method, responseType: 'blob' });
    expect(request.body ?? null).toBe(content);
    expect(request.headers.get('Content-Type') ?? undefined).toBe(type);
    expect(request.headers.get('Accept') ?? undefined).toBe(accept);
  });

  // The arguments are checked while the call builds its query, so the error is thrown directly and
  // not through the observable. The message uses the query key with a small first letter, so
  // NumberType becomes numberType.
  it('refuses missing and null arguments before anything is sent', () => {
    expect(() => proxy.getNumber(undefined as never)).toThrow(
      "The parameter 'numberType' must be defined and cannot be null.",
    );
    expect(() => proxy.approve(7, null)).toThrow("The parameter 'index' cannot be null.");
  });

  it('sends once for each start, to the address of the moment of the call', () => {
    proxy.baseUrl = 'https://other';
    const call = proxy.getTags();
    // The address was put together during the call, so emptying it now must not affect the
    // subscriptions below.
    proxy.baseUrl = '';
    call.subscribe();
    call.subscribe();
    expect(http.match('https://other/api/services/app/Order/GetTags')).toHaveLength(2);
  });

  // Each row holds the name, the call, the answer's body, its status and the expected result. In
  // the page, the empty time and the null lines are read as undefined, so an order with only its
  // number equals it.
  const answers: [string, () => Observable<unknown>, string, number, unknown][] = [
    ['an empty record for an empty body', () => proxy.getOrderForEdit(1), '', 200, new Order()],
    ['nothing for 204', () => proxy.getOrderForEdit(1), '', 204, null],
    [
      'a page',
      () => proxy.getOrders(null),
      '{"totalCount":1,"items":[{"number":"x","time":"","lines":null}]}',
      200,
      new PagedResultDtoOfOrder({ totalCount: 1, items: [new Order({ number: 'x' })] }),
    ],
    ['no list where the server sent an object', () => proxy.getTags(), '{}', 200, null],
    ['nothing where no result is declared', () => proxy.deleteOrders([1]), 'whatever', 200, null],
  ];
  // firstValueFrom subscribes at once, so the request is already waiting when the answer is
  // flushed. Awaiting the result before that would never end.
  it.each(answers)('reads %s', async (_name, call, content, status, expected) => {
    const result = firstValueFrom(call());
    http.expectOne(() => true).flush(new Blob([content]), { status, statusText: 'x' });
    expect(await result).toEqual(expected);
  });

  // Angular counts 201 as a success, but the proxies accept only 200 and 204, so it must fail just
  // as 404 and 500 do.
  it.each([201, 404, 500])('fails with the body and status of a %i answer', async (status) => {
    const result = firstValueFrom(proxy.getOrderForEdit(1));
    http.expectOne(() => true).flush(new Blob(['why']), { status, statusText: 'x', headers: { 'x-trace': '7' } });
    // Turns the rejection into a value; had the call succeeded, this would be an order and the
    // next check would fail.
    const error = await result.catch((e) => e);
    expect(ApiException.isApiException(error)).toBe(true);
    expect(error).toMatchObject({ status, response: 'why', headers: { 'x-trace': '7' } });
  });

  // The error content is a ProgressEvent and not a readable body, so the response text has to be
  // empty.
  it('fails with status 0 when there is no answer', async () => {
    const result = firstValueFrom(proxy.getOrderForEdit(1));
    http.expectOne(() => true).error(new ProgressEvent('error'));
    expect(await result.catch((e) => e)).toMatchObject({ isApiException: true, status: 0, response: '' });
  });
});

describe('records', () => {
  // Reading again overwrites a plain value or a date even when its member is missing, but a list
  // is replaced only by another list.
  it('clears plain values and keeps lists when read again without them', () => {
    const order = Order.fromJS({ number: 'x', time: '2020-01-01T00:00:00Z', tags: ['a'] });
    order.init({});
    expect(order).toMatchObject({ number: undefined, time: undefined, tags: ['a'] });
  });

  // Given data, the constructor only copies it, so even an empty object leaves the order
  // undefined. Without data it creates the order, and fromJS starts from such a record.
  it('always has the nested records that must exist, except when copied', () => {
    expect(new SaveOrder().order).toBeInstanceOf(Order);
    expect(SaveOrder.fromJS(null).order).toBeInstanceOf(Order);
    expect(SaveOrder.fromJS({}).order).toBeInstanceOf(Order);
    expect(new SaveOrder({}).order).toBeUndefined();
  });
});
