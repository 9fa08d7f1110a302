/** Messages between browser tabs, which share the session cookie. */
export interface OtherTabs {
  /** Broadcasts the id of the signed-in user to the other tabs; null after signing out. */
  broadcastToOtherTabs(userRef: string | null | undefined): void;
  /** Subscribes to these broadcasts. Returns the unsubscribe function. */
  subscribeToOtherTabs(listener: (userRef: string | null | undefined) => void): () => void;
}
