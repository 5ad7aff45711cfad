/*
 * Adds headers and a timeout to a request, then sends the answer through a chain: a failure is
 * told and thrown on, a full response is unwrapped, and for addresses that match READS an abort of
 * the wait ends the stream with an error. The refusal holder and the abort signal are taken before
 * the request is sent, so both belong to the moment of the call and not to that of the answer.
 * Requests marked with PLAIN_ANSWER get the headers and the timeout, but none of the later steps.
 */
import {
  HttpErrorResponse,
  HttpResponse,
  type HttpEvent,
  type HttpHandler,
  type HttpInterceptor,
  type HttpRequest,
} from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { catchError, from, fromEvent, mergeMap, NEVER, of, takeUntil, throwError, type Observable } from 'rxjs';
import type { Body } from '@api/core/service';
import { READS } from '@platform/early-answers';
import { getCulture, getTenantId, getToken } from '@platform/framework/cookies';
import { HeldRefusal } from '@core/held-refusal';
import { PLAIN_ANSWER } from '@core/plain-answer';
import { startUp } from '@core/start-up-phase';
import { PATIENCE } from '@core/xhr-helper';
import { KivLoadingService } from '@kiv/messages/loading';
import { KivNetworkService } from '@kiv/messages/network';
import { HttpInterceptorConfiguration } from './http-interceptor-configuration';

/** Every request of the API client passes here: headers are added, answers lose their envelope, failures are told. */
@Injectable()
export class NetworkAwareHttpInterceptor implements HttpInterceptor {
  private readonly configuration = inject(HttpInterceptorConfiguration);
  private readonly network = inject(KivNetworkService);
  private readonly loading = inject(KivLoadingService);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    if (request.context.get(PLAIN_ANSWER)) return next.handle(withHeaders(request));
    const held = HeldRefusal.present;
    const left = READS.test(request.url) ? this.loading.left : undefined;
    // The order counts. An error thrown while unwrapping comes after catchError, so tell doesn't
    // see it, and takeUntil stands last so that an abort isn't told either.
    return next.handle(withHeaders(request)).pipe(
      catchError((failure: unknown) =>
        from(this.tell(failure, held, left)).pipe(mergeMap(() => throwError(() => failure))),
      ),
      mergeMap((event) =>
        event instanceof HttpResponse ? from(this.configuration.unwrap(event as HttpResponse<Body>, held)) : of(event),
      ),
      takeUntil(left ? givenUp(left) : NEVER),
    );
  }

  /** Whoever has left the wait is busy with something else. */
  private async tell(failure: unknown, held?: HeldRefusal, left?: AbortSignal): Promise<void> {
    if (left?.aborted || !(failure instanceof HttpErrorResponse)) return;
    // A failure with a status is handled before the caller gets it, because the caller's error
    // waits for this promise. The network alert isn't awaited, so with status 0 the caller gets
    // its error without waiting for the user.
    if (failure.status !== 0) await this.configuration.handleFailure(failure, held);
    else if (held) void held.hold(() => this.network.showAlert());
    else if (!startUp.running) void this.network.showAlert();
  }
}

/** Whoever asks again must not wait for the answer that the user has given up. */
function givenUp(left: AbortSignal): Observable<never> {
  // A plain emission would make takeUntil complete the stream quietly. Its notifier throws
  // instead, and the subscriber gets a failure with status 0.
  return fromEvent(left, 'abort').pipe(mergeMap(() => throwError(() => new HttpErrorResponse({ status: 0 }))));
}

function withHeaders(request: HttpRequest<unknown>): HttpRequest<unknown> {
  let headers = request.headers
    .set('Pragma', 'no-cache')
    .set('Cache-Control', 'no-cache')
    .set('Expires', 'Sat, 01 Jan 2000 00:00:00 GMT')
    .set('X-Requested-With', 'XMLHttpRequest');
  const token = getToken();
  // A bearer token set by the caller is kept. Any other Authorization value is replaced as soon as
  // there is a stored token.
  if (token && !headers.get('Authorization')?.startsWith('Bearer '))
    headers = headers.set('Authorization', 'Bearer ' + token);
  const culture = getCulture();
  const own = { '.AspNetCore.Culture': culture, 'Accept-Language': culture, 'Abp.TenantId': getTenantId() };
  // Empty values are left out and headers set by the caller win. HttpHeaders is immutable, so each
  // set returns a new object that has to be assigned.
  for (const [name, value] of Object.entries(own)) if (value && !headers.has(name)) headers = headers.set(name, value);
  return request.clone({ headers, timeout: PATIENCE });
}
