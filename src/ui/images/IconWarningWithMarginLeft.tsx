import { StyleSheet, View } from 'react-native';
import { IconWarningUniversal } from './IconWarningUniversal';

/** Marks a name that needs attention, and says why. */
export function IconWarningWithMarginLeft({ label }: { label: string }) {
  return (
    <View style={styles.container}>
      <IconWarningUniversal label={label} size={16} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexShrink: 0, marginLeft: 4 },
});
