import { HttpErrorResponse, HttpResponse, type HttpInterceptorFn } from '@angular/common/http';
import { catchError, map, throwError } from 'rxjs';
import { bodyOf } from '@api/core/service';

/**
 * Fetches binary bodies as plain bytes. The web view keeps a blob in another process: reading it back takes a slow phone
 * longer than parsing it.
 */
export const rawBodyInterceptor: HttpInterceptorFn = (request, next) => {
  if (request.responseType !== 'blob') return next(request);
  return next(request.clone({ responseType: 'arraybuffer' })).pipe(
    map((event) =>
      event instanceof HttpResponse && event.body instanceof ArrayBuffer
        ? event.clone({ body: bodyOf(event.body, event.headers.get('Content-Type')) })
        : event,
    ),
    catchError((failure: unknown) => throwError(() => withBody(failure))),
  );
};

function withBody(failure: unknown): unknown {
  if (!(failure instanceof HttpErrorResponse && failure.error instanceof ArrayBuffer)) return failure;
  const { error, headers, status, statusText, url } = failure;
  return new HttpErrorResponse({
    error: bodyOf(error, headers.get('Content-Type')),
    headers,
    status,
    statusText,
    url: url ?? undefined,
  });
}
