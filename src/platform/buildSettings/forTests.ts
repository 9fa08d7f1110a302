import { createPalettes, readBuildSettings } from '../../../settings';

/** Tests run with the settings of a build for the stand-in server. */
export const buildSettings = readBuildSettings({});
export const palettes = createPalettes(buildSettings);
