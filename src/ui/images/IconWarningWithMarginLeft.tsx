import { StyleSheet, View } from 'react-native';
import { IconWarningUniversal } from './IconWarningUniversal';

/** Warning icon after a name. The label says why the record needs attention. */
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
