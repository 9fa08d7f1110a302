import { execFileSync } from 'node:child_process';
import { buildPhoneApp } from '../phoneSimulator/buildPhoneApp';
import { DRY_RUN_FLAG, isDryRun, type Measurement } from './compareDurations';

export const phoneStartUp: Measurement = {
  title: "A signed-in person's start on a phone to the first location, against a blank app of the same libraries",
  aim: 1.5,
  run: async () => {
    buildPhoneApp('android');
    // Run JavaScript without its JIT compilers, because Hermes interprets bytecode.
    const interpreted = ['--no-opt', '--no-sparkplug', '--no-maglev', '--no-flush-bytecode', '--expose-gc'];
    // Use a large heap: garbage collections would otherwise take longer for the larger app. Phones have enough memory
    // for a whole start.
    const spacious = ['--min-semi-space-size=64', '--max-semi-space-size=64', '--no-incremental-marking'];
    const start = ['--import', 'tsx', 'bench/phoneStarts.ts', ...(isDryRun ? [DRY_RUN_FLAG] : [])];
    return Number(execFileSync('node', [...interpreted, ...spacious, ...start]));
  },
};
