import { StyleSheet, View, type ViewProps } from 'react-native';

/** Row of `ButtonContact`s. */
export function SectionGroupContactInfo(props: Omit<ViewProps, 'style'>) {
  return <View {...props} style={styles.row} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
});
