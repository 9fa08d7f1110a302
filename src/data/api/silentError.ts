/** Thrown to stop without an error alert, because the user has cancelled, has left or has already seen the reason. */
export class SilentError extends Error {}
