/** Texts kept on the device. Any call may fail: storage can be full, locked or switched off. */
export interface KeyValueStorage {
  /** The texts under these keys, in their order. */
  getItems(keys: string[]): Promise<(string | undefined)[]>;
  /** Keeps all of these texts, by key, or none of them. What has none is removed. */
  setItems(texts: Record<string, string | undefined>): Promise<void>;
}
