import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { readBuildSettings } from './settings';

const file = join(__dirname, '.env');
// What the environment sets itself comes first.
if (existsSync(file)) process.loadEnvFile(file);

/** The settings that this machine makes builds with. */
export const ownSettings = readBuildSettings(process.env);
