import { StyleSheet, View } from 'react-native';
import { IconWarningUniversal } from './IconWarningUniversal';

/** Marks a name that needs attention. */
export function IconWarningWithMarginLeft({ size = 16 }: { size?: number }) {
  return (
    <View style={styles.container}>
      <IconWarningUniversal size={size} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexShrink: 0, marginLeft: 4 },
});
