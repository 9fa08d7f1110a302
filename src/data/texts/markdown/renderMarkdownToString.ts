import type { MarkdownNode } from './markdownNode';
import { parseMarkdown } from './parseMarkdown';

/** The text alone, for previews of one line. */
export const renderMarkdownToString = ({ markdown }: { markdown: string }): string => getText(parseMarkdown(markdown));

const getText = (nodes: MarkdownNode[]): string =>
  nodes.map(({ children, value }) => (children ? getText(children) : value)).join('');
