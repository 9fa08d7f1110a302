import type { Ref } from 'react';
import { useIntl } from 'react-intl';
import { TextInput } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { noFocusRingStyle } from '@/ui/theme/noFocusRingStyle';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface HeaderSearchInputProps {
  ref: Ref<TextInput>;
  /** Required, because headers don't stretch custom titles. */
  width: number;
  onChangeText: (text: string) => void;
}

export function HeaderSearchInput({ ref, width, onChangeText }: HeaderSearchInputProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const styles = useStyles();
  const label = intl.formatMessage({ defaultMessage: 'Search' });

  return (
    <TextInput
      ref={ref}
      aria-label={label}
      placeholder={label}
      placeholderTextColor={theme.onSurfaceVariant}
      returnKeyType="search"
      disableFullscreenUI
      onChangeText={onChangeText}
      style={[styles.input, { width }]}
    />
  );
}

const useStyles = makeStyles((theme) => ({
  input: {
    ...fontMaterialStyles.textAppearanceTitleMedium,
    ...noFocusRingStyle,
    color: theme.onBackground,
    height: 48,
    paddingVertical: 0,
    textAlignVertical: 'center',
  },
}));
