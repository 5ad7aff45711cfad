const PAUSE = 3000;

/** Loads code that will be needed and that nobody waits for yet. Without network it comes as soon as that is back. */
export async function loadLater<T>(load: () => Promise<T>): Promise<T> {
  for (;;) {
    try {
      return await load();
    } catch (error) {
      console.warn(error);
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
    }
  }
}
