import type { ComponentType, ReactNode } from 'react';
import { Platform, type TextProps, type TextStyle } from 'react-native';
import type { MarkdownNode } from '@/data/texts/markdown/markdownNode';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getNodeLink } from './getNodeLink';

export interface NodeRenderers {
  /** Draw a hashtag or a mention; without them both are plain text. */
  renderHashtag?: (node: MarkdownNode) => ReactNode;
  renderMention?: (node: MarkdownNode) => ReactNode;
}

interface TextMarkdownNodeProps extends NodeRenderers {
  /** The text component that each run is drawn with. */
  Text: ComponentType<TextProps>;
  node: MarkdownNode;
  /** What the marks around have gathered. */
  style?: TextStyle[];
}

export function TextMarkdownNode({ node, style = [], ...props }: TextMarkdownNodeProps) {
  const theme = useThemeNative();
  const { Text, renderHashtag, renderMention } = props;
  const { type, value, children } = node;
  const drawChildren = (childStyle: TextStyle[]) =>
    children?.map((child, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a piece of text is known by its place alone
      <TextMarkdownNode key={index} {...props} node={child} style={childStyle} />
    ));

  const link = getNodeLink(node);
  if (link)
    return (
      <Text style={style}>
        <ActionLinkPrimary {...link}>{drawChildren([...style, { color: theme.primary }]) ?? value}</ActionLinkPrimary>
      </Text>
    );
  if (type === 'hashtag' && renderHashtag) return <Text style={style}>{renderHashtag(node)}</Text>;
  if (type === 'mention' && renderMention) return <Text style={style}>{renderMention(node)}</Text>;

  const markStyle = markStyles[type];
  if (!markStyle) return drawChildren(style) ?? <Text style={style}>{value}</Text>;
  return <Text style={[...style, markStyle]}>{drawChildren([...style, markStyle])}</Text>;
}

const markStyles: { [Type in MarkdownNode['type']]?: TextStyle } = {
  /** The heavier family of Android; fonts elsewhere may lack the weight between. */
  bold: Platform.select({ android: { fontFamily: 'sans-serif-medium' }, default: { fontWeight: '600' } }),
  italic: { fontStyle: 'italic' },
  strikethrough: { textDecorationLine: 'line-through', textDecorationStyle: 'solid' },
};
