import { StyleSheet, View, type ViewProps } from 'react-native';

export function FlexboxRowCentered(props: Omit<ViewProps, 'style'>) {
  return <View {...props} style={styles.container} />;
}

const styles = StyleSheet.create({
  container: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingBottom: 4 },
});
