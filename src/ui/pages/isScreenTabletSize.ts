import { Dimensions } from 'react-native';

/** Whether the device is large enough to be used as a kiosk. Doesn't depend on its orientation. */
export function isScreenTabletSize(): boolean {
  const { width, height } = Dimensions.get('screen');
  return Math.min(width, height) >= 533;
}
