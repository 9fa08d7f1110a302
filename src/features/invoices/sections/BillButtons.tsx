import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Row of buttons below the total of an issued invoice. */
export const BillButtons = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', padding: 8 },
});
