import { HttpErrorResponse, HttpHeaders, HttpResponse, type HttpRequest } from '@angular/common/http';
import { defer, type Observable } from 'rxjs';
import { TextBody } from '@api/core/service';
import { answer } from '../api';
import type { Row } from '../services/service';

/** Each clerk has sample records of his own. Their back-end isn't made for thousands of them. */
let clerk = 0;
export const nextClerk = (): number => clerk++;

/** What becomes of a request on its way. */
export type Fate = 'answered' | 'lost' | 'answer lost' | 'refused';

/** Asks the back-end of sample records without the client. */
export function ask(operation: string, body?: unknown): Row {
  const { result, error } = send(operation, withoutNull(body)).body as Row;
  if (error) throw new Error(`${operation}: ${error.message} ${error.details ?? ''}`);
  return withoutNull(result);
}

/** A copy, as the client sends it. */
const withoutNull = (value: unknown): Row =>
  value && JSON.parse(JSON.stringify(value, (_field, member) => member ?? undefined));

function send(address: string, body: unknown) {
  const [path, query] = address.split('?');
  const full = path.startsWith('/') ? path : '/api/services/app/' + path;
  const token = `token-admin.people${clerk}`;
  return answer({ path: full, query: new URLSearchParams(query), body, token, origin: '' });
}

/** The client's way to the same back-end. `watch` decides on each request and is told when it has been worked on. */
export class Line {
  watch?: (address: string) => { fate: Fate; worked: (isDone: boolean) => void };

  handle(request: HttpRequest<unknown>): Observable<HttpResponse<unknown>> {
    return defer(async () => {
      const { fate, worked } = this.watch?.(request.urlWithParams) ?? { fate: 'answered' };
      const none = new HttpErrorResponse({ status: 0, url: request.url });
      if (fate === 'lost') throw none;
      const body = typeof request.body === 'string' ? JSON.parse(request.body) : undefined;
      const isBusy = fate === 'refused';
      const error = { __abp: true, success: false, error: { message: '服务器忙' } };
      const answered = isBusy ? { status: 500, body: error } : send(request.urlWithParams, body);
      worked?.(answered.status === 200);
      if (fate === 'answer lost') throw none;
      const type = 'application/json';
      const headers = new HttpHeaders({ 'content-type': type });
      const content = new TextBody(JSON.stringify(answered.body), type);
      if (answered.status === 200) return new HttpResponse({ status: 200, headers, body: content });
      throw new HttpErrorResponse({ status: answered.status, headers, error: content });
    });
  }
}
