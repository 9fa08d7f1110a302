/** Key-value storage on the device. All calls may throw: the storage can be full, locked or disabled. */
export interface KeyValueStorage {
  /** Returns the texts in the order of the keys. */
  getItems(keys: string[]): Promise<(string | undefined)[]>;
  /** Stores all texts or, on errors, none. Keys with `undefined` are removed. */
  setItems(texts: Record<string, string | undefined>): Promise<void>;
}
