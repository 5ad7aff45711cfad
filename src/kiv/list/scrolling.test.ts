/*
 * Drives the further-pages component with a stubbed `IntersectionObserver`, whose callback the
 * test calls by hand through `tell`.
 */
import { TestBed } from '@angular/core/testing';
import { KivFurtherPagesComponent } from './scrolling';

test('the next page is asked for when the end came near while the phone was busy, and once', async () => {
  let tell = (_changes: { isIntersecting: boolean }[]): void => undefined;
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(callback: typeof tell) {
        tell = callback;
      }
      observe = (): void => undefined;
      disconnect = (): void => undefined;
    },
  );
  onTestFinished(() => void vi.unstubAllGlobals());
  const getMore = vi.fn(async () => undefined);
  // `isLoading` stays false, so the effect doesn't run again and one observer lives through the
  // test.
  const state = { hasMore: () => true, failed: () => undefined, isLoading: () => false, refreshes: () => 1 };
  const fixture = TestBed.createComponent(KivFurtherPagesComponent);
  fixture.componentRef.setInput('list', { ...state, skipCount: 17, getMore });
  await fixture.whenStable();

  tell([{ isIntersecting: false }]);
  expect(getMore).not.toHaveBeenCalled();
  // The last entry counts, so `getMore` runs for the place `1/17`; the next call finds the same
  // place and asks nothing.
  tell([{ isIntersecting: false }, { isIntersecting: true }]);
  tell([{ isIntersecting: true }]);
  expect(getMore).toHaveBeenCalledTimes(1);
});
