import { cutText, plainText } from './cutText';
import { entityPattern, readEntity } from './entities';
import type { MarkdownNode } from './markdownNode';

const pattern = new RegExp(entityPattern, 'gu');

/**
 * Finds the links, mail addresses, phone numbers, hashtags and mentions of a plain text.
 * The values of the nodes together are the text itself, character for character.
 */
export function parseText(text: string): MarkdownNode[] {
  const tokens = cutText(text, pattern, ({ groups = {} }) => {
    const node = readEntity(groups);
    return { source: node.value, node };
  });
  return tokens.map(({ source, node }) => node ?? plainText(source));
}
