import { randomUUID } from 'expo-crypto';

/** An id that nobody can guess. */
export const createRandomId = (): string => randomUUID();

/** From the start of the Gregorian calendar, where time-based UUIDs begin to count, until 1970. */
const EPOCH_OFFSET = 12_219_292_800_000n;

/** The id of a record that is made on the device: a time-based UUID (version 1), which no other device makes. */
export function createTimeId(): string {
  const ticks = (BigInt(Date.now()) + EPOCH_OFFSET) * 10_000n;
  const time = ticks.toString(16).padStart(15, '0');
  // In the place of the device's address, which is nobody's business; an odd first byte marks it as made up.
  const [, , , sequence = '', node = ''] = randomUUID().split('-');
  const firstByte = (Number.parseInt(node.slice(0, 2), 16) | 1).toString(16).padStart(2, '0');
  return `${time.slice(7)}-${time.slice(3, 7)}-1${time.slice(0, 3)}-${sequence}-${firstByte}${node.slice(2)}`;
}
