import { StyleSheet, Text, View } from 'react-native';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { ButtonFullAndroid } from '@/ui/rows/ButtonFullAndroid';
import { RowIconLeft, type RowIconLeftProps } from '@/ui/rows/RowIconLeft';
import { BUTTON_FULL_ANDROID_SMALL_HEIGHT } from '@/ui/rows/rowHeights';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ThemedSwitch } from './ThemedSwitch';

export interface ListItemSwitchProps extends Pick<RowIconLeftProps, 'iconLeftNameAndroid'> {
  label?: string;
  isChecked: boolean;
  onChange?: (isChecked: boolean) => void;
  isDisabled?: boolean;
  /** Whether a tap anywhere on the row toggles the switch. */
  isModeButtonAndroid?: boolean;
}

export function ListItemSwitch({
  label = '',
  isChecked,
  onChange,
  isDisabled = false,
  isModeButtonAndroid = false,
  ...iconLeftProps
}: ListItemSwitchProps) {
  const theme = useThemeNative();
  const flip = () => {
    // Animate the layout, because most switches show or hide other rows.
    animateEaseInEaseOutIOS();
    onChange?.(!isChecked);
  };

  if (isModeButtonAndroid)
    return (
      <ButtonFullAndroid
        {...iconLeftProps}
        label={label}
        isSmallAndroid
        isDisabled={isDisabled}
        role="switch"
        aria-checked={isChecked}
        onTap={flip}
        renderIconCustom={() => (
          <View aria-hidden pointerEvents="none">
            <ThemedSwitch isChecked={isChecked} isDisabled={isDisabled} />
          </View>
        )}
      />
    );

  return (
    <View style={styles.row}>
      <RowIconLeft {...iconLeftProps} />
      <Text style={[styles.label, { color: isDisabled ? theme.onSurface38 : theme.onBackground }]}>{label}</Text>
      <ThemedSwitch label={label} isChecked={isChecked} isDisabled={isDisabled} onChange={flip} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    minHeight: BUTTON_FULL_ANDROID_SMALL_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 8,
    paddingRight: 16,
  },
  label: { ...fontMaterialStyles.textAppearanceBodyLarge, flex: 1, paddingHorizontal: 8 },
});
