import { Dimensions } from 'react-native';

/** Whether the device itself is big enough to hang on a wall or stand at a reception, however it is held. */
export function isScreenTabletSize(): boolean {
  const { width, height } = Dimensions.get('screen');
  return Math.min(width, height) >= 533;
}
