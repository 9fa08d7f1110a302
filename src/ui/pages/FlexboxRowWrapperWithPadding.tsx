import { StyleSheet, View, type ViewProps } from 'react-native';

interface FlexboxRowWrapperWithPaddingProps extends Omit<ViewProps, 'style'> {
  stylePaddingHorizontal?: number;
  stylePaddingVertical?: number;
}

/** The grid around cells of `FlexboxBox4` (12 left and right) or `FlexboxBox8`. */
export function FlexboxRowWrapperWithPadding({
  stylePaddingHorizontal = 8,
  stylePaddingVertical = 8,
  ...viewProps
}: FlexboxRowWrapperWithPaddingProps) {
  const padding = { paddingHorizontal: stylePaddingHorizontal, paddingVertical: stylePaddingVertical };
  return <View {...viewProps} style={[styles.container, padding]} />;
}

const styles = StyleSheet.create({
  container: { flexDirection: 'row', flexWrap: 'wrap', flexGrow: 0, flexShrink: 0 },
});
