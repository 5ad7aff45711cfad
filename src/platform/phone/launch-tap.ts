const TAP = 'jpush.openNotification';
const taps: Event[] = [];
const keep = (tap: Event): void => void taps.push(tap);

/** The tap that launched the app is told before any screen exists: it waits here until one can be opened. */
export function keepLaunchTap(): void {
  document.addEventListener(TAP, keep);
}

export function takeLaunchTaps(): Event[] {
  document.removeEventListener(TAP, keep);
  return taps.splice(0);
}
