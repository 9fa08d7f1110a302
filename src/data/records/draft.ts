/** One piece of writing: what somebody has typed in a form, until the server has it. */
export interface Draft {
  key: string;
  /** Where they write: a dialog is named by its screen, see `getScreenId`. */
  form: string;
  userRef?: string;
  /** What the form holds, as JSON. */
  text: string;
  /** The key of the intention that says this very text. */
  sent?: string;
  /** When it was last changed, in milliseconds since the epoch, by the server's clock. */
  date: number;
}
