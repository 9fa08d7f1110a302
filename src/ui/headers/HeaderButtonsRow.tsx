import { Platform, StyleSheet, View, type ViewProps } from 'react-native';

interface HeaderButtonsRowProps extends ViewProps {
  gap?: number;
}

/** The right end of a header. Phones keep it off the edge by themselves. */
export function HeaderButtonsRow({ gap = 0, ...viewProps }: HeaderButtonsRowProps) {
  return <View {...viewProps} style={[styles.row, { gap }]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginRight: Platform.OS === 'web' ? 8 : 0 },
});
