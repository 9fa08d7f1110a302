import Constants from 'expo-constants';
import type { BuildSettings } from '../../../settings';

/** The settings that the build was made with; see `settings.ts` at the project's root. */
export const buildSettings = Constants.expoConfig?.extra?.settings as BuildSettings;
