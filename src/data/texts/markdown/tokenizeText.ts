import type { MarkdownNode } from './markdownNode';

/** A part of the original text, and its node. */
interface Token {
  source: string;
  index: number;
  /** Undefined for markers such as `**`, because their meaning depends on the text after them. */
  node?: MarkdownNode;
}

type ReadToken = (match: RegExpExecArray) => Pick<Token, 'source' | 'node'>;

export const createTextNode = (value: string): MarkdownNode => ({ type: 'text', value });

/** Splits a text into the matches of a pattern, and the plain text between them. `read` can shorten a match. */
export function tokenizeText(text: string, pattern: RegExp, read: ReadToken): Token[] {
  const tokens: Token[] = [];
  let end = 0;
  const addPlainText = (until: number) => {
    const source = text.slice(end, until);
    if (source) tokens.push({ source, index: end, node: createTextNode(source) });
  };

  pattern.lastIndex = 0;
  for (let match = pattern.exec(text); match; match = pattern.exec(text)) {
    const token = read(match);
    addPlainText(match.index);
    tokens.push({ ...token, index: match.index });
    end = match.index + token.source.length;
    pattern.lastIndex = end;
  }
  addPlainText(text.length);
  return tokens;
}
