/** Text typed into a form, kept until the server has it. */
export interface Draft {
  key: string;
  /** Id of the form: for a modal, the id of its screen, see `getScreenId`. */
  form: string;
  userRef?: string;
  /** Form values as JSON. */
  text: string;
  /** Whether the user has typed nothing so far, for example only tapped "Reply", which inserts a mention. */
  isEmpty?: boolean;
  /** Key of the unconfirmed request that contains exactly this text. */
  sent?: string;
  /** Time of the last change: server time in milliseconds. */
  date: number;
}
