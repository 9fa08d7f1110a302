import type { ReactNode } from 'react';
import { Text, View, type ViewProps } from 'react-native';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { LeftIconColumn } from '@/ui/rows/LeftIconColumn';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

export interface SectionHeaderProps extends Omit<ViewProps, 'children'> {
  label?: ReactNode;
  headerIsLarge?: boolean;
  /** Colour of a small title. Ignored by large ones. */
  styleColor?: string;
  /** Rendered right after the title. */
  labelButtons?: ReactNode;
  /** Rendered at the right end of the row. */
  buttonRight?: ReactNode;
  isMarginTop?: boolean;
  onTap?: () => void;
  /** Whether the content is expanded, for a title that toggles it. */
  isExpanded?: boolean;
}

export function SectionHeader({
  label,
  headerIsLarge = false,
  styleColor,
  labelButtons,
  buttonRight,
  isMarginTop = false,
  onTap,
  isExpanded,
  style,
  ...viewProps
}: SectionHeaderProps) {
  const styles = useStyles();
  const titleStyle = headerIsLarge ? styles.titleLarge : [styles.title, styleColor ? { color: styleColor } : undefined];

  return (
    <View {...viewProps} style={[isMarginTop && styles.marginTop, style]}>
      <TouchableRipple
        label={null}
        onTap={onTap && (() => onTap())}
        aria-expanded={isExpanded}
        isRippleHidden
        style={styles.row}
      >
        <LeftIconColumn />
        <View style={styles.titleBox}>
          <Text role="heading" aria-level={2} style={titleStyle}>
            {label}
          </Text>
          {labelButtons}
        </View>
        {buttonRight && <View style={styles.buttonRight}>{buttonRight}</View>}
      </TouchableRipple>
    </View>
  );
}

/** Lets a title with long words shrink. In browsers it would otherwise push the buttons out of view. */
const titleLayout = { flexShrink: 1, minWidth: 0, marginHorizontal: 4 };

const useStyles = makeStyles((theme) => ({
  marginTop: { marginTop: 12 },
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  titleBox: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 4,
    paddingVertical: 8,
    overflow: 'hidden',
  },
  title: { ...fontMaterialStyles.textAppearanceTitleSmall, ...titleLayout, color: theme.onBackground },
  titleLarge: { ...fontMaterialStyles.textAppearanceHeadlineSmall, ...titleLayout, color: theme.onBackground },
  buttonRight: { flexDirection: 'row', padding: 8 },
}));
