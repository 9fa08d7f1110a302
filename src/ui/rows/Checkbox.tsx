import { View } from 'react-native';
import { ACTION_ICON_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface CheckboxProps {
  isChecked: boolean;
  isDisabled?: boolean;
}

/** Checkbox icon. The row around it handles taps and accessibility. */
export function Checkbox({ isChecked, isDisabled = false }: CheckboxProps) {
  const theme = useThemeNative();
  const color = isChecked ? theme.primary : theme.onSurface;

  return (
    <View pointerEvents="none">
      <MaterialIcon
        name={isChecked ? 'check-box' : 'check-box-outline-blank'}
        size={ACTION_ICON_SIZE_ANDROID}
        color={isDisabled ? theme.onSurface38 : color}
      />
    </View>
  );
}
