import { StyleSheet, View, type ViewProps } from 'react-native';
import { getPhotoDiameter } from './getPhotoDiameter';

interface UserPhotoWrapperProps extends ViewProps {
  diameter?: number;
}

/** Clips its content to a circle. */
export function UserPhotoWrapper({ diameter = getPhotoDiameter(), style, ...viewProps }: UserPhotoWrapperProps) {
  const shape = { width: diameter, height: diameter, borderRadius: diameter / 2 };
  return <View {...viewProps} style={[styles.container, style, shape]} />;
}

const styles = StyleSheet.create({
  container: { overflow: 'hidden' },
});
