/** Thrown to reject a request. `type` determines how the app handles the error and which message it shows. */
export class RequestError extends Error {
  constructor(
    readonly type: string,
    message: string,
    readonly status = 400,
    /** Additional fields of the response. */
    readonly details: Record<string, unknown> = {},
  ) {
    super(message);
  }
}
