import { StyleSheet, View } from 'react-native';

/** The empty place of a row's left icon, so that texts and buttons line up with those of rows that have one. */
export function LeftGutter() {
  return <View style={styles.gutter} />;
}

const styles = StyleSheet.create({
  gutter: { width: 56, flexGrow: 0, flexShrink: 0 },
});
