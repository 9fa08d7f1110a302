import { type Ref, useState } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { noFocusRingStyle } from '@/ui/theme/noFocusRingStyle';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface TextInputBoxProps extends Omit<TextInputProps, 'style'> {
  ref?: Ref<TextInput>;
  /** Accessibility label. */
  label: string;
  isValid: boolean;
}

/** Box for one character of a code. */
export function TextInputBox({ label, isValid, onFocus, onBlur, ...props }: TextInputBoxProps) {
  const theme = useThemeNative();
  const styles = useStyles();
  const [isFocused, setFocused] = useState(false);
  const usedColor = isFocused ? theme.primary : theme.outline;
  return (
    <TextInput
      {...props}
      aria-label={label}
      aria-invalid={!isValid}
      autoCapitalize="none"
      autoComplete="off"
      autoCorrect={false}
      selectTextOnFocus
      selectionColor={theme.primary}
      onFocus={(event) => {
        setFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        onBlur?.(event);
      }}
      style={[styles.box, { borderColor: isValid ? usedColor : theme.error, borderWidth: isFocused ? 2 : 1 }]}
    />
  );
}

const useStyles = makeStyles((theme) => ({
  box: {
    ...fontMaterialStyles.textAppearanceHeadlineSmall,
    ...noFocusRingStyle,
    width: 44,
    minHeight: 56,
    borderRadius: 4,
    padding: 0,
    color: theme.onBackground,
    textAlign: 'center',
  },
}));
