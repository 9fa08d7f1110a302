import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Spinner } from '@/ui/images/Spinner';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { RowIconLeft, type RowIconLeftProps } from './RowIconLeft';
import { RowLabelContext } from './RowLabelContext';
import { BUTTON_FULL_ANDROID_HEIGHT } from './rowHeights';

export interface ListItemLabelValueProps extends RowIconLeftProps {
  label: string;
  value?: string | number | null;
  /** Highlights a value that needs the user's attention. */
  valueIsRed?: boolean;
  /** Rendered on the right, for example a menu or buttons. */
  renderIconCustom?: () => ReactNode;
  /** Shows a spinner on the right. */
  isLoading?: boolean;
}

/** Row with a label and value on a details page. Long texts wrap, because users may need all of them. Not tappable. */
export function ListItemLabelValue({
  label,
  value,
  valueIsRed = false,
  renderIconCustom,
  isLoading = false,
  ...iconLeftProps
}: ListItemLabelValueProps) {
  const theme = useThemeNative();
  const styles = useStyles();
  const hasValue = value !== undefined && value !== null;

  return (
    <View style={styles.row}>
      <RowIconLeft {...iconLeftProps} />
      <View style={styles.content}>
        <View style={[styles.texts, { justifyContent: hasValue ? 'space-between' : 'center' }]}>
          <Text style={styles.label}>{label}</Text>
          {hasValue && <Text style={valueIsRed ? styles.valueRed : styles.value}>{value}</Text>}
        </View>
        {(renderIconCustom || isLoading) && (
          <View style={styles.right}>
            <RowLabelContext value={label}>{renderIconCustom?.()}</RowLabelContext>
            {isLoading && <Spinner color={theme.onSurfaceVariant} />}
          </View>
        )}
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  row: { flexDirection: 'row', minHeight: BUTTON_FULL_ANDROID_HEIGHT, paddingHorizontal: 8 },
  content: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' },
  /** With a large font scale, the buttons move below the texts. */
  texts: { flex: 1, minWidth: scaleByFontScale(96), minHeight: BUTTON_FULL_ANDROID_HEIGHT, padding: 8, gap: 8 },
  label: { ...fontMaterialStyles.textAppearanceBodyLarge, color: theme.onBackground },
  value: { ...fontMaterialStyles.textAppearanceBodySmall, color: theme.onSurfaceVariant },
  valueRed: { ...fontMaterialStyles.textAppearanceBodySmall, color: theme.error },
  right: { flexDirection: 'row', alignItems: 'center', flexShrink: 0, paddingRight: 8 },
}));
