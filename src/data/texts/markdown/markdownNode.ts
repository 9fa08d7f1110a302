/** A node of a parsed text. */
export interface MarkdownNode {
  type: 'text' | 'bold' | 'italic' | 'strikethrough' | 'link' | 'email' | 'phone' | 'hashtag' | 'mention' | 'image';
  /** The displayed text. Empty if there are `children`. */
  value: string;
  /** The target of a link, or the URL of an image. */
  href?: string;
  /** The content of formatted text, and of links with formatted text. */
  children?: MarkdownNode[];
  /** The hashtag without "#". */
  hashtag?: string;
  /** The text after "@". In stored texts, this is the id of a user. */
  mention?: string;
}
