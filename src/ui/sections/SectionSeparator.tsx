import { View } from 'react-native';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

/** A thin line between rows. */
export function SectionSeparator({ styleInsetHorizontal = 16 }: { styleInsetHorizontal?: number }) {
  const theme = useThemeNative();
  return (
    <View style={{ borderTopWidth: 1, borderTopColor: theme.surfaceVariant, marginHorizontal: styleInsetHorizontal }} />
  );
}
