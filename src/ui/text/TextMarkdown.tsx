import type { ComponentType } from 'react';
import type { TextProps } from 'react-native';
import { parseMarkdown } from '@/data/texts/markdown/parseMarkdown';
import { type NodeRenderers, TextMarkdownNode } from './TextMarkdownNode';

interface TextMarkdownProps extends NodeRenderers, Omit<TextProps, 'children'> {
  /** Component that renders each part of the text. */
  Text: ComponentType<TextProps>;
  children?: string;
}

/** Renders Markdown, such as a post or a description. */
export function TextMarkdown({ Text, children = '', renderHashtag, renderMention, ...textProps }: TextMarkdownProps) {
  return (
    <Text {...textProps}>
      {parseMarkdown(children).map((node, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text are identified by their position.
        <TextMarkdownNode key={index} Text={Text} node={node} {...{ renderHashtag, renderMention }} />
      ))}
    </Text>
  );
}
