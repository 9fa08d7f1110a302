import type { MarkdownNode } from './markdownNode';

/** A stretch of a text as written, and what it stands for. */
interface Token {
  source: string;
  index: number;
  /** Marks have none: what they mean depends on what follows. */
  node?: MarkdownNode;
}

type ReadToken = (match: RegExpExecArray) => Pick<Token, 'source' | 'node'>;

export const createTextNode = (value: string): MarkdownNode => ({ type: 'text', value });

/** Cuts a text into what a pattern finds in it and the plain text between. A token may take less than was found. */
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
