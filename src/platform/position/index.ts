import { Accuracy, getCurrentPositionAsync, requestForegroundPermissionsAsync } from 'expo-location';
import type { ReadPosition } from './types';

export const readPosition: ReadPosition = async () => {
  const { granted } = await requestForegroundPermissionsAsync();
  if (!granted) return undefined;
  const { coords } = await getCurrentPositionAsync({ accuracy: Accuracy.Balanced });
  return coords;
};
