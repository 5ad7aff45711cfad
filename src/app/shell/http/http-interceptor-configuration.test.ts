import { HttpHeaders, HttpResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { bodyToText } from '@api/core/service';
import { HttpErrorMessenger } from './http-error-messenger';
import { HttpInterceptorConfiguration } from './http-interceptor-configuration';

const page = '<!doctype html><title>Welcome</title>';
const refused = '{"__abp":true,"success":false,"error":{"message":"no"}}';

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
  const text = await read.then(
    ({ body }) => firstValueFrom(bodyToText(body)),
    () => undefined,
  );
  expect(text).toBe(expected);
  expect(show).toHaveBeenCalledTimes(dialogs);
});
