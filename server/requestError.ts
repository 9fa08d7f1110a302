/** A request that the server turns down. The app decides by `type` what to do and what to say. */
export class RequestError extends Error {
  constructor(
    readonly type: string,
    message: string,
    readonly status = 400,
    /** Further members of the answer. */
    readonly details: Record<string, unknown> = {},
  ) {
    super(message);
  }
}
