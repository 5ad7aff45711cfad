import { ApplicationRef, inject } from '@angular/core';

const PAUSE = 400;

/** Ends once the first screen stands with its records: what isn't needed to show them loads only then. */
export async function afterFirstScreen(application = inject(ApplicationRef)): Promise<void> {
  await application.whenStable();
  await new Promise((resolve) => setTimeout(resolve, PAUSE));
  // Between two requests of the start everything is still for a moment. But a tap may wait for what loads only now.
  if (document.querySelector('.kiv-loading') && !navigator.userActivation.hasBeenActive)
    await afterFirstScreen(application);
}
