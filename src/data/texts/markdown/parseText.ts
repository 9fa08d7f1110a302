import { createEntityNode, entityPattern } from './entities';
import type { MarkdownNode } from './markdownNode';
import { createTextNode, tokenizeText } from './tokenizeText';

const pattern = new RegExp(entityPattern, 'gu');

/**
 * Finds the links, mail addresses, phone numbers, hashtags and mentions of a plain text.
 * The values of the nodes together are the text itself, character for character.
 */
export function parseText(text: string): MarkdownNode[] {
  const tokens = tokenizeText(text, pattern, ({ groups = {} }) => {
    const node = createEntityNode(groups);
    return { source: node.value, node };
  });
  return tokens.map(({ source, node }) => node ?? createTextNode(source));
}
