import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import type { GeolocationService } from './types';

/** Maximum age of a cached position, in milliseconds. */
const MAX_POSITION_AGE = 60_000;

export const requestPositionPermission: GeolocationService['requestPositionPermission'] = async () => {
  // Check first, because Android pauses the app for each permission request, even if it was granted before.
  const { granted } = await getForegroundPermissionsAsync();
  return granted || (await requestForegroundPermissionsAsync()).granted;
};

export const readPosition: GeolocationService['readPosition'] = async (onPosition) => {
  const known = await getLastKnownPositionAsync({ maxAge: MAX_POSITION_AGE });
  if (known) onPosition(known.coords);
  const { coords } = await getCurrentPositionAsync({ accuracy: Accuracy.Balanced, mayShowUserSettingsDialog: false });
  onPosition(coords);
};
