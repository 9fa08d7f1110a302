/**
 * All tests begin at this moment, whenever and wherever they run: a Wednesday morning at the sample locations in
 * Europe. TEST_MOMENT tries another.
 */
export const testMoment = Date.parse(process.env.TEST_MOMENT ?? '2027-06-16T10:20:00+02:00');

/** Puts a clock that is so many milliseconds ahead into the place of `Date`. Browsers run it too, so it stands alone. */
export function moveClock(ahead: number) {
  const RealDate = Date;
  const now = () => RealDate.now() + ahead;
  globalThis.Date = new Proxy(RealDate, {
    construct: (_, values, target) => Reflect.construct(RealDate, values.length > 0 ? values : [now()], target),
    get: (_, name) => (name === 'now' ? now : Reflect.get(RealDate, name)),
  });
}
