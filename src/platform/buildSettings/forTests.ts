import { readBuildSettings } from '../../../buildSettings';
import { createPalettes } from '../../ui/theme/createPalettes';

/** The default settings, which are those for the mock server. */
export const buildSettings = readBuildSettings({});
export const palettes = createPalettes(buildSettings);
