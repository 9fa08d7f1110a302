/** A text translated into the user's language, with the same markdown as the original. */
export interface Translation {
  text: string;
}
