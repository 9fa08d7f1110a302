import type { ReactElement, ReactNode } from 'react';
import { Text, View } from 'react-native';
import { ACTION_ICON_COLORFUL_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import { ShrinkToFitLine } from '@/ui/text/ShrinkToFitLine';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { RowIconLeft, type RowIconLeftProps } from './RowIconLeft';

export interface ButtonFullContentProps extends RowIconLeftProps {
  label?: string;
  /**
   * Shrinks a long label to fit instead of cutting it off. Only for texts of the app, such as the name of a setting.
   */
  isLabelFitting?: boolean;
  description?: string | number | null;
  /** A text of the app, such as a selected option, time or status. Shrinks to fit instead of being cut off. */
  value?: string | number | null;
  /** Whether a user has written the value. It is then cut off if it is too long. */
  isValueUserText?: boolean;
  descriptionStyleColor?: string;
  valueStyleColor?: string;
  /** Icon on the right that is part of the row. For a separate button, use `buttonRight`. */
  renderIconCustom?: (icon: { isDisabled: boolean; size: number }) => ReactNode;
  renderLabel?: (label: ReactElement) => ReactNode;
  renderDescription?: (description: ReactElement) => ReactNode;
  renderValue?: (value: string | number) => ReactNode;
  isDisabled?: boolean;
}

const identity = (element: ReactElement) => element;

/** Content of a full-width row. `ButtonFullAndroid` makes it tappable. */
export function ButtonFullContent({
  label = '',
  isLabelFitting = false,
  description,
  value,
  isValueUserText = false,
  descriptionStyleColor,
  valueStyleColor,
  renderIconCustom,
  renderLabel = identity,
  renderDescription = identity,
  renderValue,
  isDisabled = false,
  ...iconLeftProps
}: ButtonFullContentProps) {
  const theme = useThemeNative();
  const styles = useStyles();

  const hasDescription = description !== undefined && description !== null;
  const hasValue = value !== undefined && value !== null;
  const isLabelAlone = !hasDescription && !hasValue;
  const Label = isLabelFitting && !isLabelAlone ? ShrinkToFitLine : Text;
  const smallLine = (Line: typeof Text | typeof ShrinkToFitLine, text: string | number, color?: string) => (
    <Line
      numberOfLines={1}
      style={[styles.smallLine, { color: isDisabled ? theme.onSurface38 : (color ?? theme.onSurfaceVariant) }]}
    >
      {text}
    </Line>
  );

  return (
    <View style={styles.row}>
      <RowIconLeft {...iconLeftProps} />
      <View style={[styles.texts, isLabelAlone && styles.labelAlone]}>
        {renderLabel(
          <Label numberOfLines={isLabelAlone ? 2 : 1} style={isDisabled ? styles.labelDisabled : styles.label}>
            {label}
          </Label>,
        )}
        {hasDescription && renderDescription(smallLine(Text, description, descriptionStyleColor))}
        {hasValue &&
          (renderValue?.(value) ?? smallLine(isValueUserText ? Text : ShrinkToFitLine, value, valueStyleColor))}
      </View>
      {renderIconCustom && (
        <View style={styles.right}>{renderIconCustom({ isDisabled, size: ACTION_ICON_COLORFUL_SIZE_ANDROID })}</View>
      )}
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  row: { flex: 1, flexDirection: 'row', padding: 8 },
  texts: { flex: 1, justifyContent: 'space-evenly', paddingHorizontal: 8, paddingVertical: 4 },
  /** A label with two lines needs the full height of a small row. */
  labelAlone: { justifyContent: 'center', marginVertical: -8, paddingVertical: 0 },
  label: { ...fontMaterialStyles.textAppearanceBodyLarge, color: theme.onBackground },
  labelDisabled: { ...fontMaterialStyles.textAppearanceBodyLarge, color: theme.onSurface38 },
  smallLine: fontMaterialStyles.textAppearanceBodySmall,
  right: { height: '100%', alignItems: 'center', justifyContent: 'center', flexShrink: 0, padding: 8 },
}));
