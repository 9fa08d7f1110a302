/** Links that lead into the app from outside. */
export interface Links {
  /** What every address of the app's own begins with: a path without its leading "/" follows. */
  linkRoot: string;
  /** The link that started the app, if one did. */
  getInitialLink(): Promise<string | null>;
  /** Tells of each link that arrives while the app runs; returns the function that ends it. */
  subscribeToLinks(listener: (link: string) => void): () => void;
}
