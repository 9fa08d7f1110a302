import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { colorWarning } from '@/ui/theme/fixedColors';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface TextInputHelperProps {
  isValid?: boolean;
  isDisabled?: boolean;
  textError?: ReactNode;
  textWarning?: ReactNode;
  textHelper?: ReactNode;
}

/** The line under a field: what is wrong, else what to look out for, else how to fill it in. */
export function TextInputHelperAndroid({
  isValid = true,
  isDisabled = false,
  textError,
  textWarning,
  textHelper,
}: TextInputHelperProps) {
  const theme = useThemeNative();

  if (textError && !isValid)
    return (
      <Text aria-live="polite" style={[styles.text, { color: theme.error }]}>
        {textError}
      </Text>
    );
  if (textWarning) return <Text style={[styles.text, { color: colorWarning }]}>{textWarning}</Text>;
  if (!textHelper) return null;
  return (
    <Text style={[styles.text, { color: theme.onSurfaceVariant, opacity: isDisabled ? 0.3 : 1 }]}>{textHelper}</Text>
  );
}

const styles = StyleSheet.create({
  text: {
    ...fontMaterialStyles.textAppearanceBodySmall,
    paddingHorizontal: 20,
    paddingVertical: 4,
    textAlign: 'left',
  },
});
