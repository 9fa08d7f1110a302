/** What somebody has written in a form and not sent. */
export interface Draft {
  /** Of the form and its writer: see `getDraftKey`. */
  key: string;
  userRef?: string;
  /** What the form holds, as JSON. */
  text: string;
  /** When it was last changed, in milliseconds since the epoch, by the server's clock. */
  date: number;
}
