import { runInThisContext } from 'node:vm';

/** The real `process`. Jest gives tests a copy, whose `TZ` has no effect. */
const { env } = runInThisContext('process') as NodeJS.Process;

/** West and east of UTC, with and without daylight saving time, and on the southern hemisphere. */
export const deviceTimeZones = ['UTC', 'America/Los_Angeles', 'Europe/Berlin', 'Asia/Kolkata', 'Pacific/Auckland'];

/** Sets the device's time zone for the tests of the surrounding `describe` block. */
export function setDeviceTimeZone(timezoneId: string) {
  const before = env.TZ;
  beforeAll(() => {
    env.TZ = timezoneId;
  });
  afterAll(() => {
    if (before === undefined) delete env.TZ;
    else env.TZ = before;
  });
}
