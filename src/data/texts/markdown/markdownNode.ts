/** A piece of a text that a user wrote. */
export interface MarkdownNode {
  type: 'text' | 'bold' | 'italic' | 'strikethrough' | 'link' | 'email' | 'phone' | 'hashtag' | 'mention' | 'image';
  /** What is shown; empty where `children` are shown instead. */
  value: string;
  /** The target of links and the address of pictures, as written. */
  href?: string;
  /** Always on marks; on links whose text is more than plain. */
  children?: MarkdownNode[];
  /** The tag without its "#". */
  hashtag?: string;
  /** What stands behind the "@": in stored texts the id of a user. */
  mention?: string;
}
