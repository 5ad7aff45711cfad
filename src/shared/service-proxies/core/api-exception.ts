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
}
