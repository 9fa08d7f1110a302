/** What somebody has typed into a field without a button, until the server has it. */
export interface UnsavedText {
  /** Of the field and its writer. */
  key: string;
  userRef?: string;
  record: 'company' | 'membership' | 'organization';
  id: string;
  /** The field of the record. */
  name: string;
  /** What its writer began from. */
  opened: string;
  text: string;
  /** Something of it was sent, and may have arrived. */
  isSent?: boolean;
  /** The server would refuse it again. */
  isRefused?: boolean;
  /** When it was typed, in milliseconds since the epoch, by the server's clock. */
  date: number;
}
