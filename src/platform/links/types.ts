/** Deep links. */
export interface Links {
  /** Prefix of all deep links, followed by a path without its leading "/". */
  appLinkPrefix: string;
  /** The link that launched the app, if any. */
  getInitialLink(): Promise<string | null>;
  /** Subscribes to links that are opened while the app runs. Returns the unsubscribe function. */
  subscribeToLinks(listener: (link: string) => void): () => void;
}
