/**
 * All tests begin at this moment, whenever and wherever they run: a Wednesday morning at the sample locations in
 * Europe. TEST_MOMENT tries another.
 */
export const testMoment = Date.parse(process.env.TEST_MOMENT ?? '2027-06-16T10:20:00+02:00');

/**
 * Moves the clock that `Date` reads ahead by so many milliseconds, and returns what moves it back. Browsers run it, too:
 * it uses nothing from outside.
 */
export function moveClock(ahead: number) {
  const RealDate = Date;
  const { now } = RealDate;
  RealDate.now = () => now() + ahead;
  globalThis.Date = new Proxy(RealDate, {
    construct: (_, values, target) =>
      Reflect.construct(RealDate, values.length > 0 ? values : [RealDate.now()], target),
  });
  return () => {
    RealDate.now = now;
    globalThis.Date = RealDate;
  };
}
