/**
 * What the user would be told of a request that fails. Who has sent it may know a way out, and tells it only if there is
 * none; or looks what has become of a record after a failure that was told already.
 */
export class HeldRefusal {
  private static current?: HeldRefusal;
  private show?: () => void;

  /** The one that holds for a request that begins now. */
  static get present(): HeldRefusal | undefined {
    return this.current;
  }

  /** Holds for the requests that begin within this call, not for those that follow later. */
  during<T>(begin: () => T): T {
    HeldRefusal.current = this;
    try {
      return begin();
    } finally {
      HeldRefusal.current = undefined;
    }
  }

  /** Ends when the user has been told, and has closed the dialog. */
  hold(show: () => Promise<void>): Promise<void> {
    return new Promise((resolve) => (this.show = () => void show().then(resolve)));
  }

  tell(): void {
    this.show?.();
  }
}
