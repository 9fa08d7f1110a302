import { isSafeLink } from '@/data/texts/safeLinks';
import { createEntityNode, textEntityPattern } from './entities';
import type { MarkdownNode } from './markdownNode';
import { createTextNode, tokenizeText } from './tokenizeText';

const markTypes: Record<string, MarkdownNode['type']> = { '**': 'bold', _: 'italic', '~~': 'strikethrough' };
const markPattern = String.raw`\*\*|~~|_`;

/** Parentheses in a URL must be balanced. */
const linkTargetPattern = String.raw`[^\s()]*(?:\([^\s()]*\)[^\s()]*)*`;
const linkPattern = String.raw`(?<picture>!?)\[(?<label>[^[\]]*)\]\((?<target>${linkTargetPattern})\)`;

const tokenRegExp = new RegExp(`${linkPattern}|${textEntityPattern}|${markPattern}`, 'gu');
const markRegExp = new RegExp(markPattern, 'g');

/**
 * Parses the Markdown that the app's editors create: **bold**, _italic_, ~~strikethrough~~, [links](https://...) and
 * ![images](https://...). Also finds the same links, hashtags and mentions as `parseText`. A marker without a closing
 * one is plain text. Images are always at the top level: formatted text around them is split in two.
 */
export function parseMarkdown(text: string): MarkdownNode[] {
  return parseMarks(text, tokenRegExp).flatMap(hoistImages);
}

/** An opening marker, and the nodes after it. The top level has an empty marker. */
interface OpenMark {
  mark: string;
  nodes: MarkdownNode[];
}

/** Markers of the same type can't be nested, so there are at most as many levels as types. */
function parseMarks(text: string, pattern: RegExp): MarkdownNode[] {
  const top: OpenMark = { mark: '', nodes: [] };
  let levels = [top];
  const add = (node: MarkdownNode) => appendNode(levels.at(-1) ?? top, node);
  /** Turns the markers of all levels above this one into plain text, because they have no closing marker. */
  const flattenAbove = (level: OpenMark) => {
    const above = levels.slice(levels.indexOf(level) + 1);
    levels = levels.slice(0, levels.length - above.length);
    for (const { mark, nodes } of above) for (const node of [createTextNode(mark), ...nodes]) appendNode(level, node);
  };

  for (const { source, index, node } of tokenizeText(text, pattern, parseToken)) {
    const level = levels.find(({ mark }) => mark === source);
    if (node) add(node);
    else if (!level && !isUnderscoreInWord(source, text[index - 1])) levels.push({ mark: source, nodes: [] });
    else if (!level || isUnderscoreInWord(source, text[index + source.length])) add(createTextNode(source));
    else {
      flattenAbove(level);
      levels.pop();
      if (level.nodes.length > 0) add({ type: markTypes[source] ?? 'text', value: '', children: level.nodes });
      else add(createTextNode(source + source));
    }
  }
  flattenAbove(top);
  return top.nodes;
}

function parseToken({ 0: source, groups = {} }: RegExpExecArray) {
  if (source in markTypes) return { source };
  if (groups.target === undefined) {
    const node = createEntityNode(groups);
    return { source: node.value, node };
  }
  const { picture, label = '', target: href } = groups;
  if (!href || !isSafeLink(href)) return { source, node: createTextNode(source) };
  if (picture) return { source, node: { type: 'image' as const, value: label, href } };

  const children = parseMarks(label, markRegExp);
  const hasMarks = children.some((child) => child.children);
  return { source, node: { type: 'link' as const, value: hasMarks ? '' : label, href, ...(hasMarks && { children }) } };
}

/** Underscores within a word, such as in a file name, are plain text. */
const isUnderscoreInWord = (mark: string, neighbour: string | undefined) =>
  mark === '_' && /[\p{L}\p{N}]/u.test(neighbour ?? '');

function appendNode({ nodes }: OpenMark, node: MarkdownNode) {
  const last = nodes.at(-1);
  if (node.type === 'text' && last?.type === 'text') nodes[nodes.length - 1] = createTextNode(last.value + node.value);
  else nodes.push(node);
}

function hoistImages(node: MarkdownNode): MarkdownNode[] {
  const children = node.children?.flatMap(hoistImages);
  if (!children?.some(({ type }) => type === 'image')) return [node];

  const lifted: MarkdownNode[] = [];
  let rest: MarkdownNode[] = [];
  const endRest = () => {
    if (rest.length > 0) lifted.push({ ...node, children: rest });
    rest = [];
  };
  for (const child of children) {
    if (child.type !== 'image') rest.push(child);
    else {
      endRest();
      lifted.push(child);
    }
  }
  endRest();
  return lifted;
}
