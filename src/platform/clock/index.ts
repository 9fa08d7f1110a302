import { getCalendars } from 'expo-localization';
import { subscribeToAppState } from '@/platform/appState';
import type { Uses24HourClock } from './types';

const readClockSetting = () => getCalendars()[0].uses24hourClock ?? false;

let uses24HourClockNow = readClockSetting();

// Update the setting when the app state changes: users can only change it in another app.
subscribeToAppState(() => {
  uses24HourClockNow = readClockSetting();
});

export const uses24HourClock: Uses24HourClock = () => uses24HourClockNow;
