import Constants from 'expo-constants';
import type { BuildSettings, Palette } from '../../../settings';

/** The settings that the build was made with; see `settings.ts` at the project's root. */
export const buildSettings = Constants.expoConfig?.extra?.settings as BuildSettings;

/** The colours of the build, in light and dark. */
export const palettes = Constants.expoConfig?.extra?.palettes as Record<'dark' | 'light', Palette>;
