import { Children, type ReactNode } from 'react';
import type { TextProps } from 'react-native';
import { parseText } from '@/data/texts/markdown/parseText';
import { TextRichNode, type TextRichNodeProps } from './TextRichNode';

interface TextRichProps extends Omit<TextRichNodeProps, 'node'>, Omit<TextProps, 'children'> {
  /** Strings, in which links become tappable. Elements between them are rendered unchanged. */
  children?: ReactNode;
}

/** Renders plain text with tappable links, such as a comment or message. */
export function TextRich({
  Text,
  ActionLink,
  renderHashtag,
  renderMention,
  renderText,
  children,
  ...textProps
}: TextRichProps) {
  const runs = Children.map(children, (child) =>
    typeof child === 'string'
      ? parseText(child).map((node, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text are identified by their position.
          <TextRichNode key={index} node={node} {...{ Text, ActionLink, renderHashtag, renderMention, renderText }} />
        ))
      : child,
  );
  return Text ? <Text {...textProps}>{runs}</Text> : runs;
}
