import type { Type } from '@angular/core';
import { createAnimation, type Animation } from '@ionic/core/components';
import type { InputsOf, KivModalService } from '@kiv/modal/modal.service';

function drawer(root: HTMLElement, from: string, to: string): Animation {
  const shadow = root.shadowRoot!;
  const backdrop = createAnimation().addElement(shadow.querySelector('ion-backdrop')!);
  const panel = createAnimation().addElement(shadow.querySelector('.modal-wrapper')!);
  const entering = to === '0';
  backdrop.fromTo('opacity', entering ? '0.01' : 'var(--backdrop-opacity)', entering ? 'var(--backdrop-opacity)' : '0');
  panel.beforeStyles({ opacity: '1' }).fromTo('transform', `translateX(${from})`, `translateX(${to})`);
  return createAnimation()
    .addElement(root)
    .easing('cubic-bezier(0.32, 0.72, 0, 1)')
    .duration(260)
    .addAnimation([backdrop, panel]);
}

export const rightDrawerEnterAnimation = (root: HTMLElement): Animation => drawer(root, '100%', '0');
export const rightDrawerLeaveAnimation = (root: HTMLElement): Animation => drawer(root, '0', '100%');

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
