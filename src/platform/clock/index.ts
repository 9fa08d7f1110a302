import { getCalendars } from 'expo-localization';
import { subscribeAppState } from '@/platform/appState';
import type { IsClock24Hour } from './types';

const readClockSetting = () => getCalendars()[0].uses24hourClock ?? false;

let isClock24HourNow = readClockSetting();

// Update the setting when the app state changes: users can only change it in another app.
subscribeAppState(() => {
  isClock24HourNow = readClockSetting();
});

export const isClock24Hour: IsClock24Hour = () => isClock24HourNow;
