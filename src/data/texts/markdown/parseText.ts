import { createEntityNode, textEntityPattern } from './entities';
import type { MarkdownNode } from './markdownNode';
import { createTextNode, tokenizeText } from './tokenizeText';

const pattern = new RegExp(textEntityPattern, 'gu');

/**
 * Finds links, email addresses, phone numbers, hashtags and mentions in a plain text. The values of all nodes add up to
 * the original text.
 */
export function parseText(text: string): MarkdownNode[] {
  const tokens = tokenizeText(text, pattern, ({ groups = {} }) => {
    const node = createEntityNode(groups);
    return { source: node.value, node };
  });
  return tokens.map(({ source, node }) => node ?? createTextNode(source));
}
