import { HTTP_INTERCEPTORS, HttpBackend, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ApiException } from '@api/core/api-exception';
import { KivBranch } from '@core/branch';
import { KivAlertService } from '@kiv/messages/alert';
import { KivLogService } from '@kiv/messages/log';
import { KivToastService } from '@kiv/messages/toast';
import { KivModalService } from '@kiv/modal/modal.service';
import { mergeUserConfiguration, resetUserConfiguration } from '@platform/framework/user-configuration';
import { NetworkAwareHttpInterceptor } from '../../src/app/shell/http/network-aware-http-interceptor';
import { ask, Line } from './server';

const ROUNDS = 60;

/** Lets everything happen that waits for no time. */
export async function calm(): Promise<void> {
  for (let round = 0; round < ROUNDS; round++) await Promise.resolve();
}
/** The user waits for a moment, longer than the form does after a letter and the guard after a tap. */
export async function pause(): Promise<void> {
  vi.advanceTimersByTime(600);
  await calm();
}

/** Its way to the back-end. */
export const line = new Line();
/** Its dialogs, which a run answers. */
export const alert: Record<string, (...texts: any[]) => unknown> = {
  reading: async (work: () => Promise<unknown>) => ({ result: await work() }),
  failure: (error: unknown, message: string) => void (ApiException.isApiException(error) || alert['error'](message)),
};
const silent = { error: () => undefined, warn: () => undefined };

/** Once before all runs: the client with its own requests, and with dialogs that the test answers. */
export async function setUp(page: Type<unknown>): Promise<void> {
  // The tests' page draws its frames by intervals: one that never comes would hold back those of all later tests.
  const frames = ['requestAnimationFrame', 'cancelAnimationFrame'] as const;
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date', ...frames] });
  vi.setSystemTime('2026-01-10T08:00:00Z');
  vi.spyOn(console, 'error').mockReturnValue(undefined);
  vi.stubGlobal('CSS', { escape: (text: string) => text });
  onTestFinished(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
    vi.unstubAllGlobals();
    resetUserConfiguration();
    sessionStorage.clear();
    line.watch = undefined; // no request of a later test gets lost
  });
  mergeUserConfiguration(ask('/AbpUserConfiguration/GetAll'));
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(withInterceptorsFromDi()),
      { provide: HttpBackend, useValue: line },
      { provide: HTTP_INTERCEPTORS, useClass: NetworkAwareHttpInterceptor, multi: true },
      { provide: KivAlertService, useValue: alert },
      { provide: KivToastService, useValue: { success: async () => undefined } },
      { provide: KivLogService, useValue: silent },
      { provide: KivModalService, useValue: { close: async () => undefined } },
    ],
  });
  TestBed.overrideComponent(page, { set: { template: '', imports: [], styles: [] } });
  await TestBed.inject(KivBranch).load();
}
