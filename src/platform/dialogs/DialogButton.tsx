import { Pressable, StyleSheet, Text } from 'react-native';
import { useDialogColors } from '@/platform/dialogHost';

/** A text button in a dialog. */
export function DialogButton({ label, onPress }: { label: string; onPress: () => void }) {
  const colors = useDialogColors();
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.button}>
      <Text style={[styles.label, { color: colors.primary }]}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', minHeight: 40, paddingHorizontal: 12 },
  label: { fontSize: 14, fontWeight: '500' },
});
