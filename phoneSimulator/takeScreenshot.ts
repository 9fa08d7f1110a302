import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import { chromium } from '@playwright/test';
import { getChromium } from '../scripts/chromium';
import type { Views } from './views/createViews';
import { getFontWeight, getTextScale, getTextStyle, replaceNarrowSpaces, shrinkTextToFit } from './views/measureText';
import {
  getAnimatedProps,
  getBox,
  getPadding,
  getTitle,
  getVisibleChildren,
  isHeader,
  isInput,
  isScrollView,
  isSwitch,
  isText,
  type Props,
  type ViewNode,
} from './views/ViewNode';

type Css = Record<string, string | number>;

const iconFontFile = 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf';
const robotoFolder = 'node_modules/@expo-google-fonts/roboto';
const fontFaces = [
  ['MaterialIcons', 400, iconFontFile],
  ['Material Icons', 400, iconFontFile],
  ['Roboto', 400, `${robotoFolder}/400Regular/Roboto_400Regular.ttf`],
  ['Roboto', 500, `${robotoFolder}/500Medium/Roboto_500Medium.ttf`],
  ['Roboto', 700, `${robotoFolder}/700Bold/Roboto_700Bold.ttf`],
] as const;
const sides = ['Top', 'Right', 'Bottom', 'Left'] as const;
const corners = ['TopLeft', 'TopRight', 'BottomLeft', 'BottomRight'];

/** Saves a screenshot. Blurs, gradients and vector graphics are missing. */
export async function takeScreenshot(views: Views, file: string) {
  const page = resolve(`${file}.html`);
  mkdirSync(dirname(page), { recursive: true });
  writeFileSync(page, renderHtmlPage(views));
  const browser = await chromium.launch({ executablePath: getChromium() });
  try {
    const tab = await browser.newPage({ viewport: views.screen.size, deviceScaleFactor: 2 });
    await tab.goto(`file://${page}`);
    await tab.screenshot({ path: file });
  } finally {
    await browser.close();
  }
}

function renderHtmlPage(views: Views): string {
  const { size } = views.screen;
  const faces = fontFaces.map(
    ([name, weight, file]) =>
      `@font-face{font-family:'${name}';font-weight:${weight};src:url('file://${resolve(file)}')}`,
  );
  return `<!doctype html><meta charset="utf-8"><style>${faces.join('')}
body{margin:0;position:relative;width:${size.width}px;height:${size.height}px;overflow:hidden;background:#fff}
div{position:absolute;box-sizing:border-box;white-space:pre-wrap;text-rendering:geometricPrecision}</style>
${views
  .getRoots()
  .map((root) => renderViewHtml(root, { x: 0, y: 0 }, views))
  .join('\n')}`;
}

function renderViewHtml(node: ViewNode, parent: { x: number; y: number }, views: Views): string {
  const [box, currentProps] = [getBox(node), getAnimatedProps(node)];
  const style: Css = {
    left: toCssLength(box.x - parent.x),
    top: toCssLength(box.y - parent.y),
    width: toCssLength(box.width),
    height: toCssLength(box.height),
    ...getBoxCss(currentProps),
  };
  // Children are positioned relative to the inner edge of the border.
  const inner = {
    x: box.x + Number(currentProps.borderLeftWidth ?? currentProps.borderWidth ?? 0),
    y: box.y + Number(currentProps.borderTopWidth ?? currentProps.borderWidth ?? 0),
  };
  let content = getVisibleChildren(node)
    .map((child) => renderViewHtml(child, inner, views))
    .join('');
  if (/Image/.test(node.view)) style.background = getImageBackground(currentProps);
  if (isScrollView(node)) style.overflow = 'hidden';
  if (isText(node) || isInput(node)) {
    const { fontScale } = views.screen;
    const usualScale = getTextScale(node, fontScale);
    const scale = isText(node) ? shrinkTextToFit(node, fontScale).scale : usualScale;
    Object.assign(style, getTextCss(node, scale, usualScale));
    content = isText(node)
      ? renderTextHtml(node, scale)
      : escapeText(currentProps.text || currentProps.placeholder || '');
  }
  if (isSwitch(node)) {
    const isOn = currentProps.on ?? currentProps.value;
    style.background = isOn ? toCssColor(currentProps.trackTintColor ?? currentProps.onTintColor) : '#8884';
    style['border-radius'] = '16px';
    content = `<div style="width:27px;height:27px;border-radius:14px;background:#fff;top:2px;left:${isOn ? 22 : 2}px"></div>`;
  }
  if (isHeader(node)) {
    const { headerHeight, titleScale } = views.screen;
    const title = getTitle(node);
    const ink = toCssColor(currentProps.titleColor ?? currentProps.color);
    style.background = toCssColor(currentProps.backgroundColor);
    content += `<div style="left:${title.left}px;width:${title.width}px;overflow:hidden;white-space:nowrap;text-overflow:ellipsis;top:${box.height - headerHeight}px;color:${ink};font:500 ${title.fontSize * titleScale}px/${headerHeight}px Roboto,sans-serif">${escapeText(title.text)}</div>`;
  }
  return `<div style="${toStyleAttribute(style)}">${content}</div>`;
}

/** Renders the content of a text, including nested texts with their own style, such as links. */
function renderTextHtml({ view, props, children }: ViewNode, scale: number): string {
  if (view === 'RCTRawText') return escapeText(String(props.text ?? ''));
  const words = children.map((child) => renderTextHtml(child, scale)).join('');
  if (view !== 'RCTVirtualText') return words;
  const style: Css = {};
  if (props.color !== undefined) style.color = toCssColor(props.color);
  if (props.fontSize) style['font-size'] = toCssLength(props.fontSize * scale);
  if (props.fontFamily) style['font-family'] = `'${props.fontFamily}',Roboto,sans-serif`;
  if (props.fontWeight || props.fontFamily) style['font-weight'] = getFontWeight(props);
  if (props.textDecorationLine) style['text-decoration'] = String(props.textDecorationLine);
  return `<span style="${toStyleAttribute(style)}">${words}</span>`;
}

function getImageBackground({ source, src }: Props): string {
  const sources = [source, src].flat() as ({ uri?: string } | undefined)[];
  const address = sources.find((each) => each?.uri)?.uri;
  return address ? `url('${address}') center/cover` : '#8884';
}

function getBoxCss(currentProps: Props): Css {
  const css: Css = {
    background: toCssColor(currentProps.backgroundColor),
    opacity: typeof currentProps.opacity === 'number' ? currentProps.opacity : 1,
  };
  for (const side of sides) {
    const width = currentProps[`border${side}Width`] ?? currentProps.borderWidth;
    if (width)
      css[`border-${side.toLowerCase()}`] =
        `${width}px solid ${toCssColor(currentProps[`border${side}Color`] ?? currentProps.borderColor)}`;
  }
  for (const corner of corners)
    css[`border-${corner.replace(/(?<=.)([A-Z])/, '-$1').toLowerCase()}-radius`] = toCssLength(
      currentProps[`border${corner}Radius`] ?? currentProps.borderRadius ?? 0,
    );
  const moves = ([currentProps.transform].flat() as object[]).flatMap((move) =>
    move && typeof move === 'object' ? Object.entries(move) : [],
  );
  if (moves.length > 0)
    css.transform = moves
      .map(([name, value]) => `${name}(${name.startsWith('translate') ? toCssLength(value) : value})`)
      .join(' ');
  if (currentProps.transformOrigin)
    css['transform-origin'] = [currentProps.transformOrigin].flat().map(toCssLength).join(' ');
  if (currentProps.overflow === 'hidden') css.overflow = 'hidden';
  return css;
}

/** The line height stays the same when `adjustsFontSizeToFit` shrinks the text. */
function getTextCss(node: ViewNode, scale: number, lineScale: number): Css {
  const currentProps: Props = { ...getTextStyle(node), ...getAnimatedProps(node) };
  const { fontSize = 14, lineHeight = fontSize * 1.2, fontFamily = '' } = currentProps;
  return {
    color: toCssColor(currentProps.text === '' ? currentProps.placeholderTextColor : currentProps.color),
    font: `${getFontWeight(currentProps)} ${fontSize * scale}px/${lineHeight * lineScale}px '${fontFamily}',Roboto,sans-serif`,
    'letter-spacing': toCssLength(currentProps.letterSpacing ?? 0),
    'text-align': String(currentProps.textAlign ?? 'left'),
    padding: sides.map((side) => toCssLength(getPadding(currentProps, side))).join(' '),
    overflow: 'hidden',
    ...(currentProps.numberOfLines === 1 && { 'white-space': 'pre', 'text-overflow': 'ellipsis' }),
  };
}

const toStyleAttribute = (style: Css) =>
  Object.entries(style)
    .map((pair) => pair.join(':'))
    .join(';');
const escapeText = (text: string) => replaceNarrowSpaces(text).replace(/&/g, '&amp;').replace(/</g, '&lt;');
const toCssLength = (value: unknown) => (typeof value === 'number' ? `${value}px` : String(value));

/** React Native passes colours as ARGB integers. */
const toCssColor = (value: unknown) =>
  typeof value === 'number'
    ? `rgb(${(value >> 16) & 255} ${(value >> 8) & 255} ${value & 255} / ${((value >>> 24) & 255) / 255})`
    : 'transparent';
