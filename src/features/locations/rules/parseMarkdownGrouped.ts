import type { MarkdownNode } from '@/data/texts/markdown/markdownNode';
import { parseMarkdown } from '@/data/texts/markdown/parseMarkdown';

/** Reads a text whose pictures stand by themselves: each is an item, as is all the text between two of them. */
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

/** People put a picture on a line of its own, which it has anyway. */
function trimAroundImages(node: MarkdownNode, index: number, nodes: MarkdownNode[]): MarkdownNode[] {
  if (node.type !== 'text') return [node];
  let { value } = node;
  if (nodes[index - 1]?.type === 'image') value = value.trimStart();
  if (nodes[index + 1]?.type === 'image') value = value.trimEnd();
  return value ? [{ ...node, value }] : [];
}
