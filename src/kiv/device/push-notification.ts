/** What a notification is about. */
export type PushExtras = Record<string, unknown>;

export interface PushNotification {
  title?: string;
  content?: string;
  extras?: PushExtras;
}

/** The push plugin's event; iOS puts the texts into `aps`. */
export interface PushEvent {
  title?: string;
  alert?: string;
  content?: string;
  extras?: PushExtras;
  aps?: { alert?: { title?: string; body?: string } };
}

export function readNotification(event: PushEvent, isAndroid: boolean): PushNotification {
  const { title, alert, content, extras, aps } = event;
  if (isAndroid) return { title, content: alert, extras };
  return aps ? { title: aps.alert?.title, content: aps.alert?.body, extras } : { content };
}
