import type { ComponentType, ReactNode } from 'react';
import { Platform, type TextProps, type TextStyle } from 'react-native';
import type { MarkdownNode } from '@/data/texts/markdown/markdownNode';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getMarkdownLinkProps } from './getMarkdownLinkProps';

export interface NodeRenderers {
  /** Render hashtags and mentions, which are plain text by default. */
  renderHashtag?: (node: MarkdownNode) => ReactNode;
  renderMention?: (node: MarkdownNode) => ReactNode;
}

interface TextMarkdownNodeProps extends NodeRenderers {
  /** Component that renders each part of the text. */
  Text: ComponentType<TextProps>;
  node: MarkdownNode;
  /** Styles of all parent nodes. */
  style?: TextStyle[];
}

export function TextMarkdownNode({ node, style = [], ...props }: TextMarkdownNodeProps) {
  const theme = useThemeNative();
  const { Text, renderHashtag, renderMention } = props;
  const { type, value, children } = node;
  const drawChildren = (childStyle: TextStyle[]) =>
    children?.map((child, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text are identified by their position.
      <TextMarkdownNode key={index} {...props} node={child} style={childStyle} />
    ));

  const link = getMarkdownLinkProps(node);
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
  /** Android has a font family for the medium weight. On other systems the font may lack weight 500, so use 600. */
  bold: Platform.select({ android: { fontFamily: 'sans-serif-medium' }, default: { fontWeight: '600' } }),
  italic: { fontStyle: 'italic' },
  strikethrough: { textDecorationLine: 'line-through', textDecorationStyle: 'solid' },
};
