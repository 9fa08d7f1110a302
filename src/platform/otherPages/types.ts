/** A browser may have several pages of the app open, side by side as well. They share one session. */
export interface OtherPages {
  /** Tells them who is signed in by now, if anybody. It is null where the last one has signed out. */
  tellOtherPages(userRef: string | null | undefined): void;
  /** Hears the same from them, until the function that it returns is called. */
  subscribeToOtherPages(listener: (userRef: string | null | undefined) => void): () => void;
}
