import {
  type BrowserContext,
  type BrowserContextOptions,
  test as base,
  expect,
  type Page,
  type Route,
} from '@playwright/test';
import { createPersistentState } from '../phoneSimulator/PersistentState';
import { signIn } from '../phoneSimulator/signIn';
import { moveClock, testStartTime } from '../scripts/testClock';
import type { Data } from '../server/data/data';
import { createSampleData } from '../server/data/sampleData';
import { startServer } from '../server/startServer';

interface Fixtures {
  /** Start time of the test. The clocks of the server and of all devices continue from there. */
  startTime: string | number;
  /** Difference between the test's clock and the real one, in milliseconds. */
  clockOffset: number;
  /** Data of the test's own mock server. Set it up before the app opens. */
  data: Data;
  /** Whether the server is limited to the documented API: see `server/documentedApi.ts`. */
  isPlain: boolean;
  /** Whether each API request takes 0.5 to 3 seconds, and each upload 10. */
  isSlow: boolean;
  /** Errors in the browser's console make a test fail, unless they match one of these patterns. */
  expectedErrors: RegExp[];
  /** Simulates a lost connection of the test's page, or of another device. */
  connection: { lose: (device?: Page) => Promise<void>; restore: (device?: Page) => Promise<void> };
  /** Signs in as a user of the sample data, with the code from the email, on a device without stored data. */
  signIn: (email: string) => Promise<void>;
  /** Opens a page on a separate device, where another user can sign in. */
  openDevice: (options?: BrowserContextOptions) => Promise<Page>;
}

export { expect };

export const test = base.extend<Fixtures>({
  startTime: [testStartTime, { option: true }],
  isPlain: [false, { option: true }],
  isSlow: [false, { option: true }],

  clockOffset: [
    async ({ startTime }, use) => {
      const clockOffset = new Date(startTime).getTime() - Date.now();
      const moveBack = moveClock(clockOffset);
      await use(clockOffset);
      moveBack();
    },
    { auto: true },
  ],

  // The dates of the sample data depend on the test's clock, so set that first.
  data: ({ clockOffset: _ }, use) => use(createSampleData()),
  // Guests get a 401 at each start of the app. A plain server also responds with other errors.
  expectedErrors: ({ isPlain }, use) =>
    use([/status of 401 .*\/settings\/v1\.0\)/, ...(isPlain ? [/status of (400|404|422)/] : [])]),

  baseURL: async ({ data, isPlain, isSlow }, use) => {
    const server = await startServer({ port: 0, data, isPlain, isSlow, throwsOnIgnoredFields: true });
    await use(server.address);
    await server.close();
  },

  context: async ({ context, clockOffset }, use) => {
    await installDeviceMocks(context, clockOffset);
    await use(context);
  },

  page: async ({ page, expectedErrors }, use) => {
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
    page.on('console', (message) => {
      if (message.type() === 'error') errors.push(`${message.text()} (${message.location().url})`);
    });
    await page.addInitScript(reportNestedButtons);
    await use(page);
    // Ignore errors of requests that are still in flight at the end of the test.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    const unexpected = errors.filter((error) => !expectedErrors.some((pattern) => pattern.test(error)));
    expect(unexpected, 'errors in the browser').toEqual([]);
  },

  /** Only API requests fail, because on phones the app's files are installed. */
  connection: ({ page, expectedErrors }, use) =>
    use({
      lose: async (device = page) => {
        expectedErrors.push(/ERR_INTERNET_DISCONNECTED/);
        await device.route('**/api/**', (route) => route.abort('internetdisconnected'));
      },
      restore: (device = page) => device.unroute('**/api/**'),
    }),

  signIn: ({ context, data, baseURL }, use) =>
    use(async (email) => {
      const memory = createPersistentState();
      await signIn(email, memory, { address: baseURL!, data });
      // Leave the open pages first. They would continue to send requests, now as the new user.
      for (const page of context.pages()) {
        await page.goto('about:blank');
        // Otherwise, the app would start as the previous user, until the server has responded.
        await deleteDatabase(page, baseURL!);
      }
      await context.addCookies([...memory.cookies].map(([name, value]) => ({ name, value, url: baseURL })));
    }),

  openDevice: ({ browser, clockOffset }, use) =>
    use(async (options) => {
      const context = await browser.newContext(options);
      await installDeviceMocks(context, clockOffset);
      return context.newPage();
    }),
});

async function installDeviceMocks(context: BrowserContext, clockOffset: number) {
  await context.addInitScript(moveClock, clockOffset);
  await context.addInitScript(trackHistorySteps);
  // Add a route before the first request, because Chromium doesn't intercept requests that start right after the first
  // route was added.
  await context.route('**/none', (route) => route.fallback());
  context.on('page', waitForHistorySteps);
}

/**
 * Tracks in `window.isNavigating` whether the browser is still navigating in its history. The app does that whenever a
 * screen or dialog closes.
 */
function trackHistorySteps() {
  const note = (isNavigating: boolean) => Object.assign(window, { isNavigating });
  for (const name of ['back', 'forward', 'go'] as const) {
    const step = window.history[name].bind(window.history);
    window.history[name] = (distance?: number) => {
      note(true);
      step(distance);
    };
  }
  window.addEventListener('popstate', () => note(false), { capture: true });
}

/** Waits for history navigation before a page is left, because it would cancel the loading of the next page. */
function waitForHistorySteps(page: Page) {
  for (const name of ['goto', 'goBack', 'reload'] as const) {
    const leave = page[name].bind(page) as (...values: unknown[]) => Promise<unknown>;
    const leaveLater = async (...values: unknown[]) => {
      await page.waitForFunction(async () => {
        await new Promise(requestAnimationFrame);
        return !Reflect.get(window, 'isNavigating');
      });
      return leave(...values);
    };
    Object.assign(page, { [name]: leaveLater });
  }
}

/** Reports buttons inside other buttons, because screen readers and the keyboard can't reach them. */
function reportNestedButtons() {
  const buttons =
    ':is(button, a, [role=button], [role=link], [role=radio], [role=checkbox], [role=switch], [role=tab])';
  const report = () => {
    const inner = document.querySelector(`${buttons} :is(${buttons}, input, select, textarea):not([disabled])`);
    if (!inner) return;
    observer.disconnect();
    console.error(`A button inside a button: ${inner.ariaLabel ?? inner.textContent}`);
  };
  const observer = new MutationObserver(report);
  observer.observe(document, { childList: true, subtree: true });
}

/** Taps the last button with this name, because pages below the visible one may have the same button. */
export const tapButton = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last().tap();

/**
 * Chooses an entry from the first menu on the page. That is the menu of the page itself or of the first row with a
 * menu.
 */
export async function tapMenuItem(page: Page, name: string) {
  await page.getByRole('button', { name: 'More' }).first().tap();
  await page.getByRole('menuitem', { name, exact: true }).tap();
}

/** Handler for `page.route`: the server processes the request, but the response is lost. */
export async function dropResponse(route: Route) {
  await route.fetch();
  await route.abort('internetdisconnected');
}

/** Moves the app to the background or foreground. */
export const setVisibility = (page: Page, state: 'hidden' | 'visible') =>
  page.evaluate((value) => {
    Object.defineProperty(document, 'visibilityState', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, state);

/** Waits until a text is stored on the device, where it survives a restart, or until it has been deleted. */
export async function expectStored(page: Page, text: string, isStored = true) {
  await expect.poll(async () => (await page.evaluate(readIndexedDbTexts)).includes(text)).toBe(isStored);
}

async function readIndexedDbTexts() {
  const settle = <Value>(request: IDBRequest<Value>) =>
    new Promise<Value>((resolve, reject) => {
      request.onsuccess = () => resolve(request.result);
      request.onerror = () => reject(request.error);
    });
  // Don't pass a version, because the app creates the database.
  const [known] = await indexedDB.databases();
  if (!known?.name) return '';
  const database = await settle(indexedDB.open(known.name));
  const texts = await settle(database.transaction('texts').objectStore('texts').getAll());
  database.close();
  return texts.join();
}

/** Holds back all requests to matching URLs until the returned function is called. */
export async function holdRequests(page: Page, url: string | RegExp): Promise<() => void> {
  let release = () => {};
  const isReleased = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(url, (route) => isReleased.then(() => route.continue()));
  return release;
}

/** Deletes all data that the app has stored on the device. */
export async function deleteDatabase(page: Page, origin: string) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Storage.clearDataForOrigin', { origin, storageTypes: 'indexeddb' });
}

/** Signs in through the dialog, which must be open. */
export async function typeEmailAndCode(page: Page, data: Data, email: string) {
  await page.getByLabel('Email').fill(email);
  await tapButton(page, 'Continue');
  await page.getByLabel('Confirmation Code').fill('12345');
  await page.getByLabel('Confirmation Code').fill(data.mails.find(({ to }) => to === email)?.code ?? '');
}

/** Chooses a screenshot as the photo of the open form. Reading the file is delayed, as on a slow device. */
export async function choosePhoto(page: Page) {
  await page.evaluate(() => {
    const { toBlob } = HTMLCanvasElement.prototype;
    HTMLCanvasElement.prototype.toBlob = function (onRead, ...options) {
      HTMLCanvasElement.prototype.toBlob = toBlob;
      toBlob.call(this, (content) => setTimeout(onRead, 500, content), ...options);
    };
  });
  await tapButton(page, 'Choose Photo');
  const fileChooser = page.waitForEvent('filechooser');
  await tapButton(page, 'Choose Photo');
  await (await fileChooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer: await page.screenshot() });
  await tapButton(page, 'OK');
  await expect(page.getByText('Move and Scale')).toHaveCount(0);
}

/** Drags a finger across the screen. */
export async function drag(page: Page, from: { x: number; y: number }, by: { x?: number; y?: number }) {
  const devTools = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', share = 0) => {
    const point = { x: from.x + (by.x ?? 0) * share, y: from.y + (by.y ?? 0) * share };
    return devTools.send('Input.dispatchTouchEvent', { type, touchPoints: type === 'touchEnd' ? [] : [point] });
  };
  await send('touchStart');
  for (let step = 1; step <= 20; step++) {
    await send('touchMove', step / 20);
    await page.waitForTimeout(16);
  }
  await send('touchEnd');
}
