import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface ButtonLabelWithBadgesProps {
  label: ReactNode;
  /** Small icons after the label. They stay visible if the label is cut off. */
  children?: ReactNode;
}

/** Label with icons, for the `renderLabel` of a row. For example, marks an administrator. */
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
