/** Messages between browser tabs, which share the session cookie. */
export interface OtherPages {
  /** Broadcasts the id of the signed-in user to the other tabs; null after signing out. */
  tellOtherPages(userRef: string | null | undefined): void;
  /** Subscribes to these broadcasts. Returns the unsubscribe function. */
  subscribeToOtherPages(listener: (userRef: string | null | undefined) => void): () => void;
}
