type AliasOperation = (
  request: { sequence: number; alias?: string },
  success: () => void,
  failure: (error: { sequence: number; code: number }) => void,
) => void;

interface PushPlugin {
  init(): void;
  /** Empty while the device is not registered yet. */
  getRegistrationID(success: (id: string) => void): void;
  setAlias: AliasOperation;
  getAlias: AliasOperation;
  deleteAlias: AliasOperation;
  setBadge(count: number): void;
  setApplicationIconBadgeNumber(count: number): void;
}

/** The push plugin that the native shell puts on the window; a browser has none. */
export function pushPlugin(): PushPlugin | undefined {
  return (window as { JPush?: PushPlugin }).JPush;
}
