import { runInThisContext } from 'node:vm';

/** Tests get a copy of the process from Jest; only the real one moves the device. */
const { env } = runInThisContext('process') as NodeJS.Process;

/** West and east of UTC, with and without clock changes, and where they change in the other half of the year. */
export const deviceTimeZones = ['UTC', 'America/Los_Angeles', 'Europe/Berlin', 'Asia/Kolkata', 'Pacific/Auckland'];

/** Runs the tests of the surrounding block with the device in this time zone. */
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
