/*
 * Answers a request for an `arraybuffer` with a response fetched ahead, when `takeEarlyAnswer` has
 * one for the same address, method, headers and body. Other requests, and those without such an
 * answer, go on to `next` unchanged.
 */
import { HttpHeaders, HttpResponse, type HttpInterceptorFn } from '@angular/common/http';
import { from, mergeMap, of } from 'rxjs';
import { takeEarlyAnswer } from '@platform/early-answers';

/** Last of the interceptors, so that it sees each request as the server would. */
export const earlyAnswerInterceptor: HttpInterceptorFn = (request, next) => {
  if (request.responseType !== 'arraybuffer') return next(request);
  const headers = request.headers.keys().map((name): [string, string] => [name, request.headers.get(name) ?? '']);
  const { method, urlWithParams, body } = request;
  return from(takeEarlyAnswer(urlWithParams, { method, headers, body: (body as string | null) ?? undefined })).pipe(
    mergeMap((answer) => {
      if (!answer) return next(request);
      // `next` isn't called on this path, so the request isn't sent a second time.
      return of(new HttpResponse({ ...answer, headers: new HttpHeaders(answer.headers), url: urlWithParams }));
    }),
  );
};
