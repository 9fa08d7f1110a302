import type { ComponentType, ReactNode } from 'react';
import { Text as PlainText, type TextProps } from 'react-native';
import type { MarkdownNode } from '@/data/texts/markdown/markdownNode';
import type { ActionLinkProps } from '@/ui/buttons/ActionLink';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { getMarkdownLinkProps } from './getMarkdownLinkProps';
import type { NodeRenderers } from './TextMarkdownNode';

export interface TextRichNodeProps extends NodeRenderers {
  node: MarkdownNode;
  Text?: ComponentType<TextProps>;
  ActionLink?: ComponentType<ActionLinkProps>;
  /** Renders text that isn't a link. */
  renderText?: (text: string) => ReactNode;
}

export function TextRichNode({
  node,
  Text = PlainText,
  ActionLink = ActionLinkPrimary,
  renderHashtag,
  renderMention,
  renderText,
}: TextRichNodeProps) {
  const link = getMarkdownLinkProps(node);
  if (link)
    return (
      <Text>
        <ActionLink {...link}>{node.value}</ActionLink>
      </Text>
    );
  if (node.type === 'hashtag' && renderHashtag) return <Text>{renderHashtag(node)}</Text>;
  if (node.type === 'mention' && renderMention) return <Text>{renderMention(node)}</Text>;
  return renderText?.(node.value) ?? node.value;
}
