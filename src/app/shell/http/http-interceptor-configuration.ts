/*
 * Takes the server's envelope off successful answers and turns failures into messages for the
 * user. unwrap handles responses that arrived as successes, handleFailure those that already
 * failed, and both pass envelope errors to handleEnvelopeError and on to showError. While start-up
 * is running, dialogs and page changes are suppressed, but the requests still fail. A HeldRefusal,
 * where given, receives the dialog instead of having it shown directly.
 */
import { HttpErrorResponse, HttpHeaders, HttpResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { blobToText, isBody, ParsedBody, type Body } from '@api/core/service';
import type { HeldRefusal } from '@core/held-refusal';
import { loadPage } from '@core/load-page';
import { startUp } from '@core/start-up-phase';
import { KivLogService } from '@kiv/messages/log';
import { HttpErrorMessenger } from './http-error-messenger';

interface ErrorInfo {
  message?: string | null;
  details?: string | null;
}
interface Envelope {
  __abp: true;
  success: boolean;
  result: unknown;
  error?: ErrorInfo | null;
  targetUrl?: string | null;
}

const defaultError = {
  message: 'An error has occurred!',
  details: 'Error details were not sent by server.',
};
/**
 * Used when a failure brings no envelope; a status that isn't listed, such as 500, falls back to
 * defaultError.
 */
const errorsByStatus: Record<number, ErrorInfo | undefined> = {
  401: {
    message: 'You are not authenticated!',
    details: 'You should be authenticated (sign in) in order to perform this operation.',
  },
  403: { message: 'You are not authorized!', details: 'You are not allowed to perform this operation.' },
  404: { message: 'Resource not found!', details: 'The resource requested could not be found on the server.' },
};

/** Knows the envelope around the server's answers and what to tell the user when it holds a failure. */
@Injectable({ providedIn: 'root' })
export class HttpInterceptorConfiguration {
  private readonly messenger = inject(HttpErrorMessenger);
  private readonly log = inject(KivLogService);

  /**
   * The answer without its envelope. An envelope that holds a failure makes the request fail, whatever its status, and so
   * does a page: the server never sends one, but a proxy or a hotel's network does.
   */
  async unwrap(response: HttpResponse<Body>, held?: HeldRefusal): Promise<HttpResponse<Body | ParsedBody>> {
    const { body } = response;
    // The size check lets an empty HTML answer through as a normal response.
    if (body?.size && body.type.includes('text/html')) {
      // Not awaited: the request fails right away, while the dialog may still be open.
      void this.showError(defaultError, held);
      throw failureOf(response);
    }
    if (!body?.type.includes('application/json')) return response;
    const text = await firstValueFrom(blobToText(body));
    // An empty JSON body has nothing to parse and goes on unchanged.
    if (!text) return response;
    // A body that is the JSON text null becomes an empty object; other values, even 0 or false,
    // are kept.
    const content = this.parseAnswer(text, held) ?? {};
    // JSON without an envelope is passed on whole, already parsed. With one,
    // {"__abp":true,"success":true,"result":{"a":1}} gets past this check and leaves as {"a":1}.
    if (!this.isJson(response.headers) || !isEnvelope(content))
      return response.clone({ body: new ParsedBody(content) });
    if (!content.success) {
      this.handleEnvelopeError(content, response.status, held);
      throw failureOf(response);
    }
    if (content.targetUrl) this.goTo(content.targetUrl);
    // A missing result becomes null, so the body always holds a definite value.
    return response.clone({ body: new ParsedBody(content.result ?? null) });
  }

  /** Tells the user why a request failed; the caller still gets the failure as it was. */
  async handleFailure(failure: HttpErrorResponse, held?: HeldRefusal): Promise<void> {
    // Without a readable body, as when the network fails, nothing is shown here.
    if (!isBody(failure.error)) return;
    const content = parse(await firstValueFrom(blobToText(failure.error)));
    // No warning about the content type this time, since failures often come without JSON.
    if (this.isJson(failure.headers, false) && isEnvelope(content)) {
      this.handleEnvelopeError(content, failure.status, held);
      return;
    }
    const closed = this.showError(errorsByStatus[failure.status] ?? defaultError, held);
    // The page changes only after the user has closed the message, which would otherwise vanish
    // unread.
    if (failure.status === 401) void closed.then(() => this.goTo());
  }

  private handleEnvelopeError(envelope: Envelope, status: number, held?: HeldRefusal): void {
    const error = envelope.error ?? defaultError;
    this.log.error(error);
    const closed = this.showError(error, held);
    if (status === 401) void closed.then(() => this.goTo(envelope.targetUrl));
  }

  /**
   * With details, the message becomes the title and the details the text; without them, the
   * message alone is the text. An empty or null message is replaced by the default one. The
   * promise resolves at once during start-up.
   */
  showError(error: ErrorInfo, held?: HeldRefusal): Promise<void> {
    if (startUp.running) return Promise.resolve();
    const message = error.message || defaultError.message;
    const show = () => (error.details ? this.messenger.show(error.details, message) : this.messenger.show(message));
    // The held refusal gets the function itself, so no dialog opens until it is called.
    return held ? held.hold(show) : show();
  }

  /** Malformed JSON reaches the caller as the reader's own failure. */
  private parseAnswer(text: string, held?: HeldRefusal): unknown {
    try {
      return JSON.parse(text);
    } catch (error) {
      void this.showError(defaultError, held);
      throw error;
    }
  }

  /**
   * A missing or empty address leads to the root.
   */
  private goTo(address?: string | null): void {
    if (!startUp.running) loadPage(address || '/');
  }

  private isJson(headers: HttpHeaders, warn = true): boolean {
    const type = headers.get('Content-Type');
    if (type?.includes('application/json')) return true;
    if (warn) this.log.warn(type ? 'Content-Type is not application/json: ' + type : 'Content-Type is not sent!');
    return false;
  }
}

/**
 * Keeps the original status, even 200, and the unread body, so callers see an ordinary HTTP
 * failure. A null url becomes undefined, which is what the constructor accepts.
 */
function failureOf({ body, headers, status, statusText, url }: HttpResponse<Body>): HttpErrorResponse {
  return new HttpErrorResponse({ error: body, headers, status, statusText, url: url ?? undefined });
}

function isEnvelope(content: unknown): content is Envelope {
  // The optional chaining makes null and undefined count as no envelope instead of throwing.
  return (content as Envelope | null)?.__abp === true;
}

function parse(text: string): unknown {
  try {
    // An empty body parses as an empty object, which is no envelope, so the message is chosen by
    // status.
    return JSON.parse(text || '{}');
  } catch {
    return undefined; // a proxy's error page
  }
}
