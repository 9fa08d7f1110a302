import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** What can be done with an invoice that was issued, below its total. */
export const BillButtons = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', padding: 8 },
});
