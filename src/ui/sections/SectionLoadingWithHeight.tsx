import { StyleSheet, View, type ViewProps } from 'react-native';
import { Spinner } from '@/ui/images/Spinner';
import { BUTTON_FULL_ANDROID_HEIGHT } from '@/ui/rows/rowHeights';

interface SectionLoadingProps extends ViewProps {
  /** Height of the content that is loading. */
  styleHeight?: number;
}

export function SectionLoadingWithHeight({
  styleHeight = BUTTON_FULL_ANDROID_HEIGHT,
  style,
  ...viewProps
}: SectionLoadingProps) {
  return (
    <View {...viewProps} style={[styles.container, style, { height: styleHeight }]}>
      <Spinner />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { width: '100%', alignItems: 'center', justifyContent: 'center' },
});
