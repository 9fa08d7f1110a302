/** Ends work that nobody waits for any more, or whose failure the user has heard of already: no alert follows. */
export class SilentError extends Error {}
