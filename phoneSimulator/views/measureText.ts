import { readFileSync } from 'node:fs';
import { type Font, parse } from 'opentype.js';
import { getBox, getPadding, getText, getTitle, type Props, type Size, type ViewNode } from './ViewNode';

const folder = '@expo-google-fonts/roboto';
const fontFiles = {
  400: `${folder}/400Regular/Roboto_400Regular.ttf`,
  500: `${folder}/500Medium/Roboto_500Medium.ttf`,
  700: `${folder}/700Bold/Roboto_700Bold.ttf`,
};
type Weight = keyof typeof fontFiles;

function loadFont(file: string): Font {
  const { buffer, byteOffset, byteLength } = readFileSync(require.resolve(file));
  return parse(buffer.slice(byteOffset, byteOffset + byteLength) as ArrayBuffer);
}
const fonts = { 400: loadFont(fontFiles[400]), 500: loadFont(fontFiles[500]), 700: loadFont(fontFiles[700]) };
const characterWidths = new Map<string, number>();

/** Returns the available font weight for a text. */
export function getFontWeight({ fontFamily, fontWeight }: Props): Weight {
  if (String(fontFamily).includes('medium')) return 500;
  const weight = fontWeight === 'bold' ? 700 : Number(fontWeight) || 400;
  if (weight > 500) return 700;
  return weight === 500 ? 500 : 400;
}

/** Replaces narrow no-break spaces, as before "PM", which this version of the font lacks. */
export const replaceNarrowSpaces = (text: string) => text.replaceAll('\u202f', '\u00a0');

/** Returns the width relative to the font size. Characters that the font lacks, such as icons, count as square. */
function getCharacterWidth(character: string, weight: Weight): number {
  const key = character + weight;
  let width = characterWidths.get(key);
  if (width === undefined) {
    const font = fonts[weight];
    const glyph = font.charToGlyph(replaceNarrowSpaces(character));
    width = glyph.index && glyph.advanceWidth ? glyph.advanceWidth / font.unitsPerEm : 1;
    characterWidths.set(key, width);
  }
  return width;
}

/** Returns the text style, which may be set on a nested text instead. */
export const getTextStyle = ({ props, children }: ViewNode): Props & { fontSize: number } => ({
  fontSize: 14,
  ...children.find((child) => child.props.fontSize)?.props,
  ...props,
});

export function getTextScale(node: ViewNode, fontScale: number): number {
  const { allowFontScaling, maxFontSizeMultiplier } = getTextStyle(node);
  if (allowFontScaling === false) return 1;
  const limit = Number(maxFontSizeMultiplier);
  return limit >= 1 ? Math.min(fontScale, limit) : fontScale;
}

/** Wraps a text at a maximum width. Returns the width of the longest line and the number of lines. */
function measureWrappedText(node: ViewNode, maxWidth: number, scale: number, text: string) {
  const style = getTextStyle(node);
  const { fontSize, letterSpacing = 0, numberOfLines } = style;
  const weight = getFontWeight(style);
  const measure = (word: string) =>
    [...word].reduce(
      (sum, character) => sum + getCharacterWidth(character, weight) * fontSize * scale + letterSpacing,
      0,
    );
  let width = 0;
  let lines = 0;
  for (const paragraph of text.split('\n')) {
    let line = 0;
    lines += 1;
    for (const word of paragraph.split(/(?<=[\s-])/)) {
      if (numberOfLines !== 1 && line > 0 && line + measure(word.trimEnd()) > maxWidth + 0.5) {
        lines += 1;
        line = 0;
      }
      width = Math.max(width, line + measure(word.trimEnd()));
      line += measure(word);
    }
  }
  return { width, lines };
}

/** Returns the size of a text. With `numberOfLines: 1` it isn't wrapped, but truncated. */
export function measureText(node: ViewNode, maxWidth: number, fontScale: number, text = getText(node)): Size {
  const { fontSize, lineHeight = fontSize * 1.2, numberOfLines } = getTextStyle(node);
  const scale = getTextScale(node, fontScale);
  const { width, lines } = measureWrappedText(node, maxWidth, scale, text);
  return {
    width: Math.ceil(Math.min(width, maxWidth)),
    height: Math.min(lines, numberOfLines || lines) * lineHeight * scale,
  };
}

export function isTitleTruncated(header: ViewNode, titleScale: number): boolean {
  const { text, width, fontSize } = getTitle(header);
  const props: Props = { fontSize, fontWeight: 500, numberOfLines: 1 };
  return measureWrappedText({ ...header, props, children: [] }, width, titleScale, text).width > width;
}

/** Returns the font scale of a text after `adjustsFontSizeToFit`, and whether it is still truncated. */
export function shrinkTextToFit(node: ViewNode, fontScale: number): { scale: number; isCut: boolean } {
  const { numberOfLines = Number.MAX_SAFE_INTEGER, adjustsFontSizeToFit, minimumFontScale } = getTextStyle(node);
  const width = getBox(node).width - Number(getPadding(node.props, 'Left')) - Number(getPadding(node.props, 'Right'));
  const isCutAt = (scale: number, tolerance = 1) => {
    const needed = measureWrappedText(node, width, scale, getText(node).trimEnd());
    return needed.width > width + tolerance || needed.lines > numberOfLines;
  };
  const usual = getTextScale(node, fontScale);
  const smallest = adjustsFontSizeToFit ? usual * (Number(minimumFontScale) || 0.1) : usual;
  let scale = usual;
  while (scale > smallest && isCutAt(scale, 0)) scale = Math.max(smallest, scale - 0.02);
  return { scale, isCut: isCutAt(scale) };
}
