import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface SubscriptionStatusProps {
  label: string;
  buttonRight?: ReactNode;
  styleColor?: string;
}

export function SubscriptionStatus({ label, buttonRight, styleColor }: SubscriptionStatusProps) {
  const theme = useThemeNative();
  return (
    <View style={styles.row}>
      <Text numberOfLines={2} style={[styles.label, { color: styleColor ?? theme.warningText }]}>
        {label}
      </Text>
      {buttonRight}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 8 },
  label: { ...fontMaterialStyles.textAppearanceBodyMedium, flex: 1 },
});
