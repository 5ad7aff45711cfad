/** The failure of a call that reached the network and did not succeed. */
export class ApiException extends Error {
  readonly isApiException = true;

  constructor(
    message: string,
    readonly status: number,
    readonly response: string,
    readonly headers: Record<string, string>,
    readonly result?: unknown,
  ) {
    super(message);
  }

  static isApiException(value: unknown): value is ApiException {
    return (value as ApiException | undefined)?.isApiException === true;
  }

  /**
   * Whether the server itself has refused the call, and so has stored nothing. A gateway that gave up answers in JSON as
   * well, but not in the server's envelope.
   */
  static isRefusal(value: unknown): boolean {
    if (!ApiException.isApiException(value)) return false;
    try {
      return (JSON.parse(value.response) as { __abp?: unknown } | null)?.__abp === true;
    } catch {
      return false; // a proxy's page, or an answer that is cut off
    }
  }
}
