import { StyleSheet, View, type ViewProps } from 'react-native';

interface FlexboxRowWrapperWithPaddingProps extends Omit<ViewProps, 'style'> {
  stylePaddingHorizontal?: number;
  stylePaddingVertical?: number;
}

/** Grid for `FlexboxBox8` cells. With a horizontal padding of 12 also for `FlexboxBox4` cells. */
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
