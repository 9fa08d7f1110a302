import Constants from 'expo-constants';
import { type BuildSettings, createPalettes } from '../../../settings';

export const buildSettings = Constants.expoConfig?.extra?.settings as BuildSettings;

/** Browsers are fast enough to compute them at every start. */
export const palettes = createPalettes(buildSettings);
