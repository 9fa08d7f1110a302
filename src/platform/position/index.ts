import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import type { PositionService } from './types';

/** Long enough to spare the wait for a new position, too short to have gone far. */
const JUST_NOW = 60_000;

export const requestPositionPermission: PositionService['requestPositionPermission'] = async () => {
  // Android pauses the app for every request, even when there is nothing left to ask.
  const { granted } = await getForegroundPermissionsAsync();
  return granted || (await requestForegroundPermissionsAsync()).granted;
};

export const readPosition: PositionService['readPosition'] = async (onPosition) => {
  const known = await getLastKnownPositionAsync({ maxAge: JUST_NOW });
  if (known) onPosition(known.coords);
  const { coords } = await getCurrentPositionAsync({ accuracy: Accuracy.Balanced, mayShowUserSettingsDialog: false });
  onPosition(coords);
};
