import { StyleSheet, View, type ViewProps } from 'react-native';

export function ButtonBigWrapper({ style, ...viewProps }: ViewProps) {
  return <View {...viewProps} style={[styles.container, style]} />;
}

const styles = StyleSheet.create({
  container: { padding: 8 },
});
