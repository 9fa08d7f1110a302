/** A browser may have several pages of the app open, side by side as well. They share one session. */
export interface OtherPages {
  /** Tells them who is signed in by now, if anybody. */
  tellOtherPages(userRef: string | undefined): void;
  /** Hears the same from them, until the function that it returns is called. */
  subscribeToOtherPages(listener: (userRef: string | undefined) => void): () => void;
}
