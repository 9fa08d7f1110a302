import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface ButtonLabelWithBadgesProps {
  label: ReactNode;
  /** Small icons right behind the label; they stay whole when it is cut off. Without any the label stands alone. */
  children?: ReactNode;
}

/** For a row's `renderLabel`: marks a name, such as that of an administrator. */
export function ButtonLabelWithBadges({ label, children }: ButtonLabelWithBadgesProps) {
  if (!children) return label;
  return (
    <View style={styles.row}>
      <View style={styles.label}>{label}</View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center' },
  label: { flexShrink: 1 },
});
