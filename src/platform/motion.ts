import { createAnimation, iosTransitionAnimation, type Animation, type AnimationBuilder } from '@ionic/core/components';

/** While a screen moves no tap counts, and screens come and go all day. The kit's own time is more than twice as long. */
const DURATION = 200;

/** The page or the screen of a stack that takes the place of another one. */
export const changeScreens: AnimationBuilder = (
  root: HTMLElement,
  options: Parameters<typeof iosTransitionAnimation>[1],
): Animation => iosTransitionAnimation(root, { ...options, duration: DURATION });

/** A modal that comes in from where `place` moves it to, and one that leaves to there. */
export const slideIn =
  (place: string): AnimationBuilder =>
  (root: HTMLElement): Animation =>
    slide(root, [place, 'none'], ['0.01', 'var(--backdrop-opacity)']);
export const slideOut =
  (place: string): AnimationBuilder =>
  (root: HTMLElement): Animation =>
    slide(root, ['none', place], ['var(--backdrop-opacity)', '0']);

type Change = [from: string, to: string];

function slide(root: HTMLElement, transform: Change, opacity: Change): Animation {
  const shadow = root.shadowRoot!;
  const backdrop = createAnimation().addElement(shadow.querySelector('ion-backdrop')!);
  const panel = createAnimation().addElement(shadow.querySelector('.modal-wrapper')!);
  backdrop.fromTo('opacity', ...opacity);
  panel.beforeStyles({ opacity: '1' }).fromTo('transform', ...transform);
  return createAnimation()
    .addElement(root)
    .easing('cubic-bezier(0.32, 0.72, 0, 1)')
    .duration(DURATION)
    .addAnimation([backdrop, panel]);
}
