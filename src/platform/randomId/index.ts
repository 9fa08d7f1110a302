import { randomUUID } from 'expo-crypto';

/** Returns an unguessable id. */
export const createRandomId = (): string => randomUUID();

/** Milliseconds from the start of the Gregorian calendar, the epoch of time-based UUIDs, to 1970. */
const UUID_EPOCH_OFFSET = 12_219_292_800_000n;

/** Creates the id of a record that is created on the device: a time-based UUID (version 1). */
export function createTimeBasedId(): string {
  const ticks = (BigInt(Date.now()) + UUID_EPOCH_OFFSET) * 10_000n;
  const time = ticks.toString(16).padStart(15, '0');
  // Use a random node id instead of the MAC address; the lowest bit of the first byte marks it as random.
  const [, , , sequence = '', node = ''] = randomUUID().split('-');
  const firstByte = (Number.parseInt(node.slice(0, 2), 16) | 1).toString(16).padStart(2, '0');
  return `${time.slice(7)}-${time.slice(3, 7)}-1${time.slice(0, 3)}-${sequence}-${firstByte}${node.slice(2)}`;
}
