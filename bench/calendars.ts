import { type Browser, chromium, type Page, type Response } from '@playwright/test';
import { getChromium } from '../scripts/chromium';
import type { Data } from '../server/data/data';
import { createSampleData } from '../server/data/sampleData';
import { startServer } from '../server/startServer';
import { compareDurations, type Measurement } from './compareDurations';
import { throttleCpu } from './slowPhone';

const DAY = '2030-05-15';

export const calendarRendering: Measurement = {
  title: 'Turning to a day with 40 rooms and 500 bookings, against one with just the rooms in sight',
  aim: 1.5,
  run: () =>
    measureInCalendars((full, small) =>
      compareDurations(
        () => measureDayChange(full),
        () => measureDayChange(small),
      ),
    ),
};

export const calendarScrolling: Measurement = {
  title: 'Frames while a day with three rooms scrolls, against those while the full day does',
  aim: 1.1,
  run: () =>
    measureInCalendars((full, small) =>
      compareDurations(
        () => countScrollFrames(small),
        () => countScrollFrames(full),
        5,
      ),
    ),
};

export const calendarRefresh: Measurement = {
  title: 'What a refresh without news changes on the page, against turning to another day',
  aim: 0.01,
  run: () =>
    measureInCalendars(async (full) => {
      const refresh = await countDomChanges(full, () => waitForBookings(full));
      return refresh / (await countDomChanges(full, () => full.getByRole('button', { name: 'Next' }).click()));
    }),
};

/** Opens a full and a nearly empty calendar, which guests may see, so that no sign-in is needed. */
async function measureInCalendars<Result>(run: (full: Page, small: Page) => Promise<Result>): Promise<Result> {
  const browser = await chromium.launch({ executablePath: getChromium() });
  const calendars = [await openCalendar(browser, 40, 500), await openCalendar(browser, 3, 38)] as const;
  try {
    return await run(calendars[0].page, calendars[1].page);
  } finally {
    await browser.close();
    for (const { close } of calendars) await close();
  }
}

async function openCalendar(browser: Browser, rooms: number, bookings: number) {
  const server = await startServer({ port: 0, data: createLocationWithRooms(rooms, bookings) });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, baseURL: server.address });
  const reading = waitForBookings(page);
  await page.goto(`/suite/organizations/harbor-pier/rooms?date=${DAY}`);
  await reading;
  await page
    .getByRole('button', { name: /, Information$/ })
    .nth(rooms - 1)
    .waitFor();
  await waitUntilIdle(page);
  await throttleCpu(page);
  return { page, close: server.close };
}

/** Waits for the last page of bookings. */
async function waitForBookings(page: Page) {
  const isLast = async (response: Response) =>
    response.url().includes('room_bookings') && !(await response.json()).searchQueryNext;
  await page.waitForResponse(isLast, { timeout: 40_000 });
}

function createLocationWithRooms(rooms: number, bookings: number): Data {
  const data = createSampleData();
  const [location, room, booking] = [data.organizations[0], data.rooms[0], data.roomBookings[0]];
  if (!location || !room || !booking) throw new Error('The sample data has no bookings.');

  location.roomsVisibilityType = 'public';
  data.rooms = Array.from({ length: rooms }, (_, index) => ({
    ...room,
    id: `room-${index}`,
    title: `Room ${index}`,
    visibilityType: 'public',
  }));
  data.roomBookings = Array.from({ length: bookings }, (_, index) => {
    const hour = String(5 + Math.floor(index / rooms)).padStart(2, '0');
    return {
      ...booking,
      id: `booking-${index}`,
      roomRef: `room-${index % rooms}`,
      dateStart: `${DAY}T${hour}:00:00.000Z`,
      dateEnd: `${DAY}T${hour}:45:00.000Z`,
    };
  });
  return data;
}

/** Waits until rendering and requests have finished. */
const waitUntilIdle = (page: Page) => page.waitForTimeout(1000);

/** Returns the time from the tap until the next frame. */
async function measureDayChange(page: Page): Promise<number> {
  await page.getByRole('button', { name: 'Next' }).click();
  await waitUntilIdle(page);
  return page.evaluate(async () => {
    const start = performance.now();
    document.querySelector<HTMLElement>('[aria-label="Previous"]')?.click();
    await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
    return performance.now() - start;
  });
}

async function countScrollFrames(page: Page): Promise<number> {
  const frames = page.evaluate(async () => {
    const end = performance.now() + 1000;
    let count = 0;
    while (performance.now() < end) {
      await new Promise(requestAnimationFrame);
      count += 1;
    }
    return count;
  });
  const devTools = await page.context().newCDPSession(page);
  const gesture = { x: 200, y: 600, speed: 1200, gestureSourceType: 'touch' } as const;
  await devTools.send('Input.synthesizeScrollGesture', { ...gesture, yDistance: -500 });
  await devTools.send('Input.synthesizeScrollGesture', { ...gesture, xDistance: -500 });
  await devTools.send('Input.synthesizeScrollGesture', { ...gesture, xDistance: 500, yDistance: 500 });
  return frames;
}

async function countDomChanges(page: Page, work: () => Promise<void>): Promise<number> {
  const changes = await page.evaluateHandle(() => {
    const seen = { count: 0 };
    const observer = new MutationObserver((records) => {
      seen.count += records.length;
    });
    observer.observe(document.body, { attributes: true, characterData: true, childList: true, subtree: true });
    return seen;
  });
  await work();
  await waitUntilIdle(page);
  return changes.evaluate(({ count }) => count);
}
