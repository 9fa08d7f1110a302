import { execFileSync } from 'node:child_process';
import { buildPhoneApp } from '../phone/buildPhoneApp';
import { isRehearsal, type Measurement, REHEARSE } from './compare';

export const phoneStartUp: Measurement = {
  title: "A signed-in person's start on a phone to the first location, against a blank app of the same libraries",
  aim: 1.5,
  run: async () => {
    buildPhoneApp('android');
    // Phones interpret the app's code.
    const interpreted = ['--no-opt', '--no-sparkplug', '--no-maglev', '--no-flush-bytecode', '--expose-gc'];
    // They have room for all that a start makes, where Node.js would clean up time and again, and longer for the larger app.
    const spacious = ['--min-semi-space-size=64', '--max-semi-space-size=64', '--no-incremental-marking'];
    const start = ['--import', 'tsx', 'bench/phoneStarts.ts', ...(isRehearsal ? [REHEARSE] : [])];
    return Number(execFileSync('node', [...interpreted, ...spacious, ...start]));
  },
};
