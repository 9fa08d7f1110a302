/** A text in the reader's language, in the same markdown as the original. */
export interface Translation {
  text: string;
}
