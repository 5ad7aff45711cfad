import type { Type } from '@angular/core';
import type { InputsOf, KivModalService } from '@kiv/modal/modal.service';
import { slideIn, slideOut } from '@platform/motion';

export const rightDrawerEnterAnimation = slideIn('translateX(100%)');
export const rightDrawerLeaveAnimation = slideOut('translateX(100%)');

/** Opens a query screen as a drawer over its list, which queries again when the user confirms. */
export function openQuery<S>(
  modal: KivModalService,
  screen: Type<S>,
  inputs: InputsOf<S>,
  refresh: () => void,
): Promise<void> {
  const options = {
    cssClass: 'kiv-modal-right-xl',
    enterAnimation: rightDrawerEnterAnimation,
    leaveAnimation: rightDrawerLeaveAnimation,
    backdropDismiss: true,
  };
  return modal.open(screen, inputs, (confirmed) => confirmed && refresh(), options);
}
