/* eslint-disable @typescript-eslint/no-explicit-any -- a decorator fits methods of every form */
type Method = (...args: any[]) => any;

/**
 * Put on what a tap starts: while the action runs, and for a moment after its start, further taps do nothing. Records
 * are told apart by the `id` of the first argument: the same action on another one works meanwhile. Without an id there
 * is one such action on the screen, as for what opens another screen. Work that no tap caused must not pass through it.
 */
export function preventRepeatedTaps(milliseconds = 500) {
  return (_type: object, _name: string, descriptor: TypedPropertyDescriptor<Method>): void => {
    const action = descriptor.value!;
    const screens = new WeakMap<object, Set<unknown>>();
    descriptor.value = function (this: object, ...args: unknown[]) {
      const held = screens.get(this) ?? new Set();
      const record = (args[0] as { id?: unknown } | null | undefined)?.id;
      if (held.has(record)) return undefined;
      screens.set(this, held.add(record));
      const pause = new Promise((resolve) => setTimeout(resolve, milliseconds));
      let result: unknown;
      try {
        result = action.apply(this, args);
        // The guard's own waiting must not make a failure count as handled.
        return result instanceof Promise ? result.then((value) => value) : result;
      } finally {
        void Promise.allSettled([pause, result]).then(() => held.delete(record));
      }
    };
  };
}

/** The method runs once, after the last call of a burst and with its arguments: one timer for each instance. */
export function debounce(milliseconds = 500) {
  return (_type: object, _name: string, descriptor: TypedPropertyDescriptor<Method>): void => {
    const method = descriptor.value!;
    const timers = new WeakMap<object, ReturnType<typeof setTimeout>>();
    descriptor.value = function (this: object, ...args: unknown[]) {
      clearTimeout(timers.get(this));
      timers.set(
        this,
        setTimeout(() => method.apply(this, args), milliseconds),
      );
    };
  };
}
