import { StyleSheet, View, type ViewProps } from 'react-native';

/** Clips what doesn't fit, such as the end of a long word. */
export function ViewOverflowHidden(props: Omit<ViewProps, 'style'>) {
  return <View {...props} style={styles.container} />;
}

const styles = StyleSheet.create({
  container: { overflow: 'hidden' },
});
