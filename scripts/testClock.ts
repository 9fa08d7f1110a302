/**
 * The time at which all tests start, in any time zone: a Wednesday morning at the sample locations in Europe. Set
 * `TEST_START_TIME` to test another.
 */
export const testStartTime = Date.parse(process.env.TEST_START_TIME ?? '2027-06-16T10:20:00+02:00');

/**
 * Moves the clock of `Date` forward by some milliseconds. Returns a function that resets it. Self-contained, because it
 * is also evaluated in browsers.
 */
export function moveClock(offset: number) {
  const RealDate = Date;
  const { now } = RealDate;
  RealDate.now = () => now() + offset;
  globalThis.Date = new Proxy(RealDate, {
    construct: (_, values, target) =>
      Reflect.construct(RealDate, values.length > 0 ? values : [RealDate.now()], target),
  });
  return () => {
    RealDate.now = now;
    globalThis.Date = RealDate;
  };
}
