import { isLinkTarget } from '@/data/helpers/linkTargets';
import { cutText, plainText } from './cutText';
import { entityPattern, readEntity } from './entities';
import type { MarkdownNode } from './markdownNode';

const markTypes: Record<string, MarkdownNode['type']> = { '**': 'bold', _: 'italic', '~~': 'strikethrough' };
const markPattern = String.raw`\*\*|~~|_`;

/** Brackets inside a target must be in pairs. */
const target = String.raw`[^\s()]*(?:\([^\s()]*\)[^\s()]*)*`;
const linkPattern = String.raw`(?<picture>!?)\[(?<label>[^[\]]*)\]\((?<target>${target})\)`;

const everything = new RegExp(`${linkPattern}|${entityPattern}|${markPattern}`, 'gu');
const marksOnly = new RegExp(markPattern, 'g');

/**
 * Reads the markdown that the app's editors write: **bold**, _italic_, ~~strikethrough~~, [links](https://...) and
 * ![pictures](https://...), and finds what `parseText` finds. A mark without a partner is plain text.
 * Pictures always stand at the top level: marks around them end before and begin again behind.
 */
export function parseMarkdown(text: string): MarkdownNode[] {
  return parseMarks(text, everything).flatMap(liftPictures);
}

/** A mark that waits for its partner. The outermost level has none. */
interface Level {
  mark: string;
  nodes: MarkdownNode[];
}

/** As no mark stands inside itself, there are never more levels than kinds of marks. */
function parseMarks(text: string, pattern: RegExp): MarkdownNode[] {
  const top: Level = { mark: '', nodes: [] };
  let levels = [top];
  const add = (node: MarkdownNode) => append(levels.at(-1) ?? top, node);
  /** Takes the levels above back: their marks have no partner. */
  const flattenAbove = (level: Level) => {
    const above = levels.slice(levels.indexOf(level) + 1);
    levels = levels.slice(0, levels.length - above.length);
    for (const { mark, nodes } of above) for (const node of [plainText(mark), ...nodes]) append(level, node);
  };

  for (const { source, index, node } of cutText(text, pattern, readToken)) {
    const level = levels.find(({ mark }) => mark === source);
    if (node) add(node);
    else if (!level && !isInWord(source, text[index - 1])) levels.push({ mark: source, nodes: [] });
    else if (!level || isInWord(source, text[index + source.length])) add(plainText(source));
    else {
      flattenAbove(level);
      levels.pop();
      if (level.nodes.length > 0) add({ type: markTypes[source] ?? 'text', value: '', children: level.nodes });
      else add(plainText(source + source));
    }
  }
  flattenAbove(top);
  return top.nodes;
}

function readToken({ 0: source, groups = {} }: RegExpExecArray) {
  if (source in markTypes) return { source };
  if (groups.target === undefined) {
    const node = readEntity(groups);
    return { source: node.value, node };
  }
  const { picture, label = '', target: href } = groups;
  if (!href || !isLinkTarget(href)) return { source, node: plainText(source) };
  if (picture) return { source, node: { type: 'image' as const, value: label, href } };

  const children = parseMarks(label, marksOnly);
  const hasMarks = children.some((child) => child.children);
  return { source, node: { type: 'link' as const, value: hasMarks ? '' : label, href, ...(hasMarks && { children }) } };
}

/** An underscore inside a word, as in a file name, is no mark. */
const isInWord = (mark: string, neighbour: string | undefined) => mark === '_' && /[\p{L}\p{N}]/u.test(neighbour ?? '');

function append({ nodes }: Level, node: MarkdownNode) {
  const last = nodes.at(-1);
  if (node.type === 'text' && last?.type === 'text') nodes[nodes.length - 1] = plainText(last.value + node.value);
  else nodes.push(node);
}

function liftPictures(node: MarkdownNode): MarkdownNode[] {
  const children = node.children?.flatMap(liftPictures);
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
