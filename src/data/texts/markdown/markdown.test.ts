import type { MarkdownNode } from './markdownNode';
import { parseMarkdown } from './parseMarkdown';
import { parseText } from './parseText';
import { renderMarkdownToString } from './renderMarkdownToString';

/** Formats nodes on one line: `type(children)` or `type"value"`, followed by `>href` if it differs from the text. */
const show = (nodes: MarkdownNode[]): string =>
  nodes
    .map(({ type, value, href = value, children }) => {
      const text = children ? `(${show(children)})` : JSON.stringify(value);
      return `${type === 'text' ? '' : type}${text}${href === value ? '' : `>${href}`}`;
    })
    .join(' ');

test.each([
  ['Mail anna@example.com.', '"Mail " email"anna@example.com" "."'],
  [
    'See example.com/a_b, or (https://x.org/b(c)).',
    '"See " link"example.com/a_b" ", or (" link"https://x.org/b(c)" ")."',
  ],
  ['Done.Next, e.g. 3.50 or README.txt', '"Done.Next, e.g. 3.50 or README.txt"'],
  ['Call +41 (0)78 123 45 67 or 030 1234567!', '"Call " phone"+41 (0)78 123 45 67" " or " phone"030 1234567" "!"'],
  [
    'Pay to DE12 5001 0517 5407 3249 31 or BE68 0539 0075 4703',
    '"Pay to DE12 5001 0517 5407 3249 31 or BE68 0539 0075 4703"',
  ],
  ['On 01.05.2024, 01-05-2024 12:30 or 2024-05-01', '"On 01.05.2024, 01-05-2024 12:30 or 2024-05-01"'],
  ['#café_2 is #1, C#sharp', 'hashtag"#café_2" " is #1, C#sharp"'],
  ['@front-desk @5f0c-a1 me@home', 'mention"@front-desk" " " mention"@5f0c-a1" " me@home"'],
  ['**not bold**', '"**not bold**"'],
  ['', ''],
])('parses the plain text %j', (text, expected) => {
  const nodes = parseText(text);
  expect(show(nodes)).toBe(expected);
  expect(nodes.map(({ value }) => value).join('')).toBe(text);
});

test.each([
  ['**a _b_** ~~c~~', 'bold("a " italic("b")) " " strikethrough("c")'],
  ['**a _b** c_ snake_case_name 2 ** 3', 'bold("a _b") " c_ snake_case_name 2 ** 3"'],
  ['Hello**** _____', '"Hello**** _____"'],
  ['_see https://x.org/a_b_', 'italic("see " link"https://x.org/a_b")'],
  [
    '[docs](x.org/a(b)) [**big** one](mailto:a@b.ch)',
    'link"docs">x.org/a(b) " " link(bold("big") " one")>mailto:a@b.ch',
  ],
  ['[#1 at x.org](https://y.org)', 'link"#1 at x.org">https://y.org'],
  [
    '[a]() [b](javascript:alert) [c](intent://x) [d](x.org:80)',
    '"[a]() [b](javascript:alert) [c](intent://x) " link"d">x.org:80',
  ],
  ['**a ![pic](https://x.org/p.png) b**', 'bold("a ") image"pic">https://x.org/p.png bold(" b")'],
])('parses the Markdown %j', (text, expected) => {
  expect(show(parseMarkdown(text))).toBe(expected);
});

test('converts Markdown to text without formatting and URLs', () => {
  expect(renderMarkdownToString({ markdown: '**Big** [_news_](x.org) ![pic](x.org/p)\nhere' })).toBe(
    'Big news pic\nhere',
  );
});

/** A parser with backtracking would take minutes. This measures CPU time, because other processes don't affect it. */
test.each(['[', '![a](', '[a](b(', '*', '_', '**_a~~', 'a@', 'a.b-', '#1', '+4 ', 'https://a)', 'https://a.'])(
  'parses 100 KB of %j in less than 2 seconds',
  (piece) => {
    const text = piece.repeat(100_000 / piece.length);
    const start = process.cpuUsage();
    parseText(text);
    parseMarkdown(text);
    expect(process.cpuUsage(start).user).toBeLessThan(2_000_000);
  },
);
