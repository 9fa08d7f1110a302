import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle, View, type ViewProps } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { getScreenMobileMaxWidth } from './layoutWidths';

export interface SectionNoDataProps extends ViewProps {
  image?: ReactNode;
  largeTitle?: string;
  title?: string;
  titleColor?: string;
  /** A string, or an element that can contain links. */
  text?: ReactNode;
  textColor?: string;
  /** A `ButtonBigPrimary` inside `ButtonBigWrapper`. */
  button?: ReactNode;
  notice?: string;
}

/** Empty state for a part of a page. Use `PageBodyNoData` for a whole page. */
export function SectionNoData({
  image,
  largeTitle,
  title,
  titleColor,
  text,
  textColor,
  button,
  children,
  notice,
  style,
  ...viewProps
}: SectionNoDataProps) {
  const styles = useStyles();
  const titleStyle: StyleProp<TextStyle> = [styles.text, styles.title, titleColor ? { color: titleColor } : undefined];

  return (
    <View {...viewProps} style={[styles.container, style]}>
      {image && <View style={styles.image}>{image}</View>}
      {largeTitle && (
        <Text role="heading" aria-level={1} style={[titleStyle, styles.largeTitle]}>
          {largeTitle}
        </Text>
      )}
      {title && (
        <Text role="heading" aria-level={2} style={titleStyle}>
          {title}
        </Text>
      )}
      {text && <Text style={[styles.text, styles.body, textColor ? { color: textColor } : undefined]}>{text}</Text>}
      {button && <View style={styles.button}>{button}</View>}
      {children && <View style={styles.children}>{children}</View>}
      {notice && <Text style={[styles.text, styles.notice]}>{notice}</Text>}
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  container: { width: '100%', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  image: { width: '100%', alignItems: 'center', marginVertical: 8 },
  text: { maxWidth: '80%', marginVertical: 8, textAlign: 'center' },
  largeTitle: { marginVertical: 16 },
  title: { ...fontMaterialStyles.textAppearanceTitleMedium, color: theme.onBackground },
  body: { ...fontMaterialStyles.textAppearanceBodyMedium, color: theme.onSurfaceVariant },
  button: { width: '100%', maxWidth: getScreenMobileMaxWidth(), flexGrow: 0, flexShrink: 0, padding: 8 },
  children: { width: '100%' },
  notice: { ...fontMaterialStyles.textAppearanceBodySmall, color: theme.onBackground },
}));
