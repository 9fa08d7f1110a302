import type { MarkdownNode } from './markdownNode';
import { parseMarkdown } from './parseMarkdown';

/** Removes all formatting, for short previews. */
export const renderMarkdownToString = ({ markdown }: { markdown: string }): string => getText(parseMarkdown(markdown));

const getText = (nodes: MarkdownNode[]): string =>
  nodes.map(({ children, value }) => (children ? getText(children) : value)).join('');
