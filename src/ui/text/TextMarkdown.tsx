import type { ComponentType } from 'react';
import type { TextProps } from 'react-native';
import { parseMarkdown } from '@/data/texts/markdown/parseMarkdown';
import { type NodeRenderers, TextMarkdownNode } from './TextMarkdownNode';

interface TextMarkdownProps extends NodeRenderers, Omit<TextProps, 'children'> {
  /** The text component that each run is drawn with. */
  Text: ComponentType<TextProps>;
  children?: string;
}

/** A text with marks and links, such as a post or a description. */
export function TextMarkdown({ Text, children = '', renderHashtag, renderMention, ...textProps }: TextMarkdownProps) {
  return (
    <Text {...textProps}>
      {parseMarkdown(children).map((node, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a piece of text is known by its place alone
        <TextMarkdownNode key={index} Text={Text} node={node} {...{ renderHashtag, renderMention }} />
      ))}
    </Text>
  );
}
