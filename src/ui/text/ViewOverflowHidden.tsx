import { StyleSheet, View, type ViewProps } from 'react-native';

/** Clips overflowing content, such as a long word. */
export function ViewOverflowHidden(props: Omit<ViewProps, 'style'>) {
  return <View {...props} style={styles.container} />;
}

const styles = StyleSheet.create({
  container: { overflow: 'hidden' },
});
