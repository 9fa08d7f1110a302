import { Platform, StyleSheet, View, type ViewProps } from 'react-native';

interface HeaderButtonsRowProps extends ViewProps {
  gap?: number;
}

/** Buttons at the right end of a header. Native headers add their own margin, browsers don't. */
export function HeaderButtonsRow({ gap = 0, ...viewProps }: HeaderButtonsRowProps) {
  return <View {...viewProps} style={[styles.row, { gap }]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginRight: Platform.OS === 'web' ? 8 : 0 },
});
