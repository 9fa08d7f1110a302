export interface Measurement {
  /** What is measured, and against what. */
  title: string;
  /** The ratio to stay below. */
  aim?: number;
  run: () => Promise<number>;
}

/** With this argument nothing is measured: each side runs once, to see whether it still can. */
export const REHEARSE = '--rehearse';
export const isRehearsal = process.argv.includes(REHEARSE);

/** Each run gives its time. Both sides take turns, so that whatever else the machine does slows both alike. */
export async function compare(
  subject: () => Promise<number>,
  baseline: () => Promise<number>,
  rounds = 15,
): Promise<number> {
  const times: [number, number][] = [];
  await subject();
  await baseline();
  if (isRehearsal) return Number.NaN;
  for (let round = 0; round < rounds; round++) times.push([await subject(), await baseline()]);
  return median(times.map(([time]) => time)) / median(times.map(([, time]) => time));
}

function median(values: number[]): number {
  return values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;
}

/** The time that something takes in this process. */
export async function time(work: () => unknown): Promise<number> {
  const start = performance.now();
  await work();
  return performance.now() - start;
}
