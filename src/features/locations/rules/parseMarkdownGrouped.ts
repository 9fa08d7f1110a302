import type { MarkdownNode } from '@/data/texts/markdown/markdownNode';
import { parseMarkdown } from '@/data/texts/markdown/parseMarkdown';

/** Parses Markdown into a list of images and texts. All text between two images is one item. */
export function parseMarkdownGrouped(text = ''): MarkdownNode[] {
  const items: MarkdownNode[] = [];
  for (const node of parseMarkdown(text).flatMap(trimAroundImages)) {
    const last = items.at(-1);
    if (node.type === 'image') items.push(node);
    else if (last?.type === 'text') last.children?.push(node);
    else items.push({ type: 'text', value: '', children: [node] });
  }
  return items;
}

/** Removes whitespace around images, because they are rendered on their own lines anyway. */
function trimAroundImages(node: MarkdownNode, index: number, nodes: MarkdownNode[]): MarkdownNode[] {
  if (node.type !== 'text') return [node];
  let { value } = node;
  if (nodes[index - 1]?.type === 'image') value = value.trimStart();
  if (nodes[index + 1]?.type === 'image') value = value.trimEnd();
  return value ? [{ ...node, value }] : [];
}
