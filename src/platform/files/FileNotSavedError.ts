/** Thrown if a file can't be written, usually because the storage is full. */
export class FileNotSavedError extends Error {}
