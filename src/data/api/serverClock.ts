/** Milliseconds by which the server's clock is ahead of the device's, which users can set as they like. */
let clockOffset = 0;

/**
 * Reads the server time from the `Date` header, which browsers may hide from cross-origin apps. Call `readResponseBody`
 * first: it rejects captive portals, whose clocks may be wrong.
 */
export function syncServerClock(response: Response, arrival: number) {
  const time = Date.parse(response.headers.get('Date') ?? '');
  if (!Number.isNaN(time)) clockOffset = time - arrival;
}

/** In milliseconds. Servers round dates to seconds, and the clocks of several servers differ slightly. */
const TOLERANCE = 2000;

export const isCreatedAfter = (date: string, time: number) => Date.parse(date) > time - TOLERANCE;

export const getServerTime = () => Date.now() + clockOffset;
