import { StyleSheet, View } from 'react-native';
import { MaterialIconPrimary } from './MaterialIconPrimary';

/** Marks an option or a row that only administrators see. */
export function IconAdminWithMarginLeft({ size = 16 }: { size?: number }) {
  return (
    <View style={styles.container}>
      <MaterialIconPrimary name="security" size={size} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexShrink: 0, marginLeft: 4 },
});
