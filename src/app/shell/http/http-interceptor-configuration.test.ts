/*
 * Tests how answers are unwrapped, at two levels. The table feeds single responses to
 * HttpInterceptorConfiguration with a fake messenger and counts the dialogs. The last test sends a
 * request through the real interceptor and a service proxy to see that the JSON is parsed only
 * once.
 */
import {
  HTTP_INTERCEPTORS,
  HttpHeaders,
  HttpResponse,
  provideHttpClient,
  withInterceptorsFromDi,
} from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { blobToText } from '@api/core/service';
import { GetBillsInput } from '@api/waybills/bill-query';
import { BillServiceProxy } from '@api/waybills/bill-service';
import { HttpErrorMessenger } from './http-error-messenger';
import { HttpInterceptorConfiguration } from './http-interceptor-configuration';
import { NetworkAwareHttpInterceptor } from './network-aware-http-interceptor';

const page = '<!doctype html><title>Welcome</title>';
const refused = '{"__abp":true,"success":false,"error":{"message":"no"}}';

// Columns: name, content type, body, expected text and number of dialogs. An expected undefined
// means that the answer must be rejected, which a refusal and a page are in spite of status 200.
// The empty HTML answer passes, as its size is 0.
it.each([
  ['a result', 'application/json', '{"__abp":true,"success":true,"result":{"a":1}}', '{"a":1}', 0],
  ['a refusal', 'application/json', refused, undefined, 1],
  ['a page', 'text/html; charset=utf-8', page, undefined, 1],
  ['an empty answer', 'text/html', '', '', 0],
  ['a text', 'text/plain', page, page, 0],
  ['a file', 'application/octet-stream', 'PK', 'PK', 0],
])('reads %s that came with status 200', async (_, type, content, expected, dialogs) => {
  const show = vi.fn(async () => undefined);
  TestBed.configureTestingModule({ providers: [{ provide: HttpErrorMessenger, useValue: { show } }] });
  const headers = new HttpHeaders({ 'Content-Type': type });
  const answer = new HttpResponse({ status: 200, headers, body: new Blob([content], { type }) });
  const read = TestBed.inject(HttpInterceptorConfiguration).unwrap(answer);
  // A rejection is turned into undefined, so that both outcomes can be compared with one
  // expectation.
  const text = await read.then(
    ({ body }) => firstValueFrom(blobToText(body)),
    () => undefined,
  );
  expect(text).toBe(expected);
  expect(show).toHaveBeenCalledTimes(dialogs);
});

it('parses an answer once on its way to the records', async () => {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(withInterceptorsFromDi()),
      provideHttpClientTesting(),
      { provide: HTTP_INTERCEPTORS, useClass: NetworkAwareHttpInterceptor, multi: true },
    ],
  });
  // The spy only counts; the real parser still runs.
  const parse = vi.spyOn(JSON, 'parse');
  // Subscribes at once, so the request is already waiting when the testing controller looks for
  // it; awaiting it here would hang, because the answer is flushed later.
  const bills = firstValueFrom(TestBed.inject(BillServiceProxy).getBills(new GetBillsInput()));
  const answer = '{"__abp":true,"success":true,"result":{"totalCount":1,"items":[{"billNumber":"B1"}]}}';
  const type = 'application/json; charset=utf-8';
  TestBed.inject(HttpTestingController)
    .expectOne(() => true)
    .flush(new Blob([answer], { type }), { headers: { 'Content-Type': type } });
  expect((await bills)?.items?.[0].billNumber).toBe('B1');
  // Turning the result back into text and reading it again on the way to the records would make
  // this two.
  expect(parse).toHaveBeenCalledOnce();
});
