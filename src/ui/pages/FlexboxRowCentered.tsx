import { StyleSheet, View, type ViewProps } from 'react-native';

/** Centres a photo, a name or a notice. */
export function FlexboxRowCentered(props: Omit<ViewProps, 'style'>) {
  return <View {...props} style={styles.container} />;
}

const styles = StyleSheet.create({
  container: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingBottom: 4 },
});
