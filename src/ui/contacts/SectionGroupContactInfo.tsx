import { StyleSheet, View, type ViewProps } from 'react-native';

/** The row that holds the ways to reach somebody. */
export function SectionGroupContactInfo(props: Omit<ViewProps, 'style'>) {
  return <View {...props} style={styles.row} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
});
