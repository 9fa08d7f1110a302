import { createEmptyData, type Data } from './data';

/** A network as a newcomer finds it. */
export function createSampleData(): Data {
  return createEmptyData();
}
