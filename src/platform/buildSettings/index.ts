import Constants from 'expo-constants';
import type { BuildSettings } from '../../../buildSettings';
import type { Palette } from './palette';

/** The settings of this build, see `buildSettings.ts` in the root folder. */
export const buildSettings = Constants.expoConfig?.extra?.settings as BuildSettings;

/** The colour palettes of this build. */
export const palettes = Constants.expoConfig?.extra?.palettes as Record<'dark' | 'light', Palette>;
