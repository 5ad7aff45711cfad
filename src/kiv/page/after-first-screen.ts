import { ApplicationRef, inject, signal, type Signal } from '@angular/core';

const PAUSE = 400;

/** True once the first screen stands with its records: what isn't needed to show them loads only then. */
export function afterFirstScreen(): Signal<boolean> {
  const reached = signal(false);
  const application = inject(ApplicationRef);
  const wait = async (): Promise<void> => {
    await application.whenStable();
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    // Between two requests of the start everything is still for a moment. But a tap may wait for what loads only now.
    if (document.querySelector('.kiv-loading') && !navigator.userActivation.hasBeenActive) await wait();
  };
  void wait().then(() => reached.set(true));
  return reached;
}
