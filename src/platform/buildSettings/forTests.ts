import { createPalettes, readBuildSettings } from '../../../settings';

/** The default settings, which are those for the mock server. */
export const buildSettings = readBuildSettings({});
export const palettes = createPalettes(buildSettings);
