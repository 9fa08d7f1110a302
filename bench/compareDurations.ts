export interface Measurement {
  /** Names the measurement and its baseline. */
  title: string;
  /** Target: the ratio should be below it. */
  aim?: number;
  run: () => Promise<number>;
}

/** Command-line flag to run each measurement only once without timing, which tests that they still work. */
export const DRY_RUN_FLAG = '--rehearse';
export const isDryRun = process.argv.includes(DRY_RUN_FLAG);

/**
 * Returns the ratio of the median durations. Both sides take turns, so that other load on the computer affects both.
 */
export async function compareDurations(
  subject: () => Promise<number>,
  baseline: () => Promise<number>,
  rounds = 15,
): Promise<number> {
  const times: [number, number][] = [];
  await subject();
  await baseline();
  if (isDryRun) return Number.NaN;
  for (let round = 0; round < rounds; round++) times.push([await subject(), await baseline()]);
  return median(times.map(([time]) => time)) / median(times.map(([, time]) => time));
}

function median(values: number[]): number {
  return values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;
}

/** Returns the duration of a function in this process. */
export async function measureDuration(work: () => unknown): Promise<number> {
  const start = performance.now();
  await work();
  return performance.now() - start;
}
