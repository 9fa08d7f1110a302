import { readFileSync } from 'node:fs';
import { parse } from 'opentype.js';
import { getText, type Props, type Size, type ViewNode } from './ViewNode';

const { buffer, byteOffset, byteLength } = readFileSync(
  require.resolve('@expo-google-fonts/roboto/400Regular/Roboto_400Regular.ttf'),
);
const font = parse(buffer.slice(byteOffset, byteOffset + byteLength) as ArrayBuffer);
const widths = new Map<string, number>();

/** In parts of the font's size. Characters that the font lacks (icons, other scripts) are as wide as they are high. */
function getWidth(character: string): number {
  let width = widths.get(character);
  if (width === undefined) {
    const glyph = font.charToGlyph(character);
    width = glyph.index && glyph.advanceWidth ? glyph.advanceWidth / font.unitsPerEm : 1;
    widths.set(character, width);
  }
  return width;
}

/** The styles of a text lie on it or on the texts inside. */
export const getTextStyle = ({ props, children }: ViewNode): Props & { fontSize: number } => ({
  fontSize: 14,
  ...children.find((child) => child.props.fontSize)?.props,
  ...props,
});

export const getTextScale = (node: ViewNode, fontScale: number): number =>
  getTextStyle(node).allowFontScaling === false ? 1 : fontScale;

/** The room that a text takes, broken into lines between words. */
export function measureText(node: ViewNode, maxWidth: number, fontScale: number, text = getText(node)): Size {
  const { fontSize, lineHeight = fontSize * 1.2, letterSpacing = 0, numberOfLines } = getTextStyle(node);
  const scale = getTextScale(node, fontScale);
  const measure = (word: string) =>
    [...word].reduce((sum, character) => sum + getWidth(character) * fontSize * scale + letterSpacing, 0);
  let width = 0;
  let lines = 0;
  for (const paragraph of text.split('\n')) {
    let line = 0;
    lines += 1;
    for (const word of paragraph.split(/(?<=[\s-])/)) {
      if (line > 0 && line + measure(word.trimEnd()) > maxWidth + 0.5) {
        lines += 1;
        line = 0;
      }
      line += measure(word);
      width = Math.max(width, Math.min(line, maxWidth));
    }
  }
  return { width: Math.ceil(width), height: Math.min(lines, numberOfLines || lines) * lineHeight * scale };
}
