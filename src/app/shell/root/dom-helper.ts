/** Builds and finds page elements. */
export class DomHelper {
  static createElement(name: string, attributes: { key: string; value: string }[]): HTMLElement {
    const element = document.createElement(name);
    attributes.forEach(({ key, value }) => element.setAttribute(key, value));
    return element;
  }

  static getElementByAttributeValue(name: string, attribute: string, value: string): Element | undefined {
    // Compares the attribute as plain text, so the value needs no escaping as in a selector. The
    // first match in document order wins.
    return [...document.getElementsByTagName(name)].find((element) => element.getAttribute(attribute) === value);
  }

  /**
   * Calls back once every comma-separated selector has a match; querySelector alone would be
   * content with one of them. The first check comes after one interval, and checking goes on until
   * all are found.
   */
  static waitUntilElementIsReady(selectors: string, callback: () => void, interval = 100): void {
    const timer = setInterval(() => {
      if (!selectors.split(',').every((selector) => document.querySelector(selector))) return;
      clearInterval(timer);
      callback();
    }, interval);
  }

  /** False when the element hasn't come after the given number of checks. */
  static async kivWaitUntilElementIsReady(selector: string, interval = 500, checks = 10): Promise<boolean> {
    // Looks first and waits afterwards. With the defaults it checks at 0, 500 and so on up to 4500
    // ms, and gives up at about 5000.
    for (let check = 0; check < checks; check++) {
      if (document.querySelector(selector)) return true;
      await new Promise((resolve) => setTimeout(resolve, interval));
    }
    return false;
  }

  static kivGetOffsetTop(element: HTMLElement): number {
    const parent = element.offsetParent as HTMLElement | null;
    // Each offset is relative to the offset parent, so they are added up to the outermost one: 10
    // inside a parent at 200 gives 210.
    return element.offsetTop + (parent ? DomHelper.kivGetOffsetTop(parent) : 0);
  }
}
