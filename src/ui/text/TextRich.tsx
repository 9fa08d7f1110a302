import { Children, type ReactNode } from 'react';
import type { TextProps } from 'react-native';
import { parseText } from '@/data/texts/markdown/parseText';
import { TextRichNode, type TextRichNodeProps } from './TextRichNode';

interface TextRichProps extends Omit<TextRichNodeProps, 'node'>, Omit<TextProps, 'children'> {
  /** Plain texts; elements between them stay as they are. */
  children?: ReactNode;
}

/** What people write without marks, such as comments and messages, with its links. */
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
          // biome-ignore lint/suspicious/noArrayIndexKey: a piece of text is known by its place alone
          <TextRichNode key={index} node={node} {...{ Text, ActionLink, renderHashtag, renderMention, renderText }} />
        ))
      : child,
  );
  return Text ? <Text {...textProps}>{runs}</Text> : runs;
}
