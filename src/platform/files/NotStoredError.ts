/** The device could not keep a file: most often it is full. */
export class NotStoredError extends Error {}
