/** How far the server's clock is ahead of the device's, in milliseconds. People set theirs as they like. */
let ahead = 0;

/**
 * Every answer tells when it was given. A browser may keep that from an app of another origin. What a Wi-Fi sends in the
 * place of an answer doesn't count: its clock may stand at 1970.
 */
export function readServerTime(response: Response, arrival: number) {
  const time = Date.parse(response.headers.get('Date') ?? '');
  if (!Number.isNaN(time)) ahead = time - arrival;
}

/** Servers date to the second, and the clocks of several differ a little. */
const TOLERANCE = 2000;

/** Whether something that the server has dated was made at that time, or since. */
export const isMadeSince = (date: string, time: number) => Date.parse(date) > time - TOLERANCE;

/** Now, as the server dates what it makes now. */
export const getServerTime = () => Date.now() + ahead;
