import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ButtonContainedAndroid, type ButtonContainedProps } from './ButtonContainedAndroid';

export function ButtonFilledTonalAndroid(props: Omit<ButtonContainedProps, 'styleBackgroundColor' | 'styleColor'>) {
  const theme = useThemeNative();
  return (
    <ButtonContainedAndroid
      {...props}
      styleBackgroundColor={theme.secondaryContainer}
      styleColor={theme.onSecondaryContainer}
    />
  );
}
