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
import { moveClock, testMoment } from '../scripts/testClock';
import type { Data } from '../server/data/data';
import { createSampleData } from '../server/data/sampleData';
import { startServer } from '../server/startServer';

interface Journey {
  /** When the journey begins, for those about a certain hour. The clocks of the server and of all devices go on from it. */
  moment: string | number;
  /** How far they are ahead of this machine's, in milliseconds. */
  ahead: number;
  /** What the journey's own server knows; change it before the app opens. */
  data: Data;
  /** It knows no more than what is agreed with every operator. */
  isPlain: boolean;
  /** Whether each API request takes 0.5 to 3 seconds, and each upload 10. */
  isSlow: boolean;
  /** Errors in the browser's console fail a journey, except those that are listed here. */
  expectedErrors: RegExp[];
  /** That of the page, unless another device is named. */
  connection: { lose: (device?: Page) => Promise<void>; restore: (device?: Page) => Promise<void> };
  /** Signs in as a person of the sample data, by the code that comes by mail. */
  signIn: (email: string) => Promise<void>;
  /** A page on a device of its own, where somebody else may sign in. */
  openDevice: (options?: BrowserContextOptions) => Promise<Page>;
}

export { expect };

export const test = base.extend<Journey>({
  moment: [testMoment, { option: true }],
  isPlain: [false, { option: true }],
  isSlow: [false, { option: true }],

  ahead: [
    async ({ moment }, use) => {
      const ahead = new Date(moment).getTime() - Date.now();
      const moveBack = moveClock(ahead);
      await use(ahead);
      moveBack();
    },
    { auto: true },
  ],

  // By the journey's clock, which therefore comes first.
  data: ({ ahead: _ }, use) => use(createSampleData()),
  // Every start asks who is signed in. A plain server refuses with other statuses.
  expectedErrors: ({ isPlain }, use) =>
    use([/status of 401 .*\/settings\/v1\.0\)/, ...(isPlain ? [/status of (400|404|422)/] : [])]),

  baseURL: async ({ data, isPlain, isSlow }, use) => {
    const server = await startServer({ port: 0, data, isPlain, isSlow, findsLostFields: true });
    await use(server.address);
    await server.close();
  },

  context: async ({ context, ahead }, use) => {
    await prepareDevice(context, ahead);
    await use(context);
  },

  page: async ({ page, expectedErrors }, use) => {
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
    page.on('console', (message) => {
      if (message.type() === 'error') errors.push(`${message.text()} (${message.location().url})`);
    });
    await page.addInitScript(reportButtonsInsideButtons);
    await use(page);
    // What a journey did to requests that are still on their way concerns nobody any more.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    const unexpected = errors.filter((error) => !expectedErrors.some((pattern) => pattern.test(error)));
    expect(unexpected, 'errors in the browser').toEqual([]);
  },

  /** The app's own files still arrive: on a phone they are installed. */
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
      // The page of whoever was signed in before would go on asking, now in another name.
      for (const page of context.pages()) await page.goto('about:blank');
      await context.addCookies([...memory.cookies].map(([name, value]) => ({ name, value, url: baseURL })));
    }),

  openDevice: ({ browser, ahead }, use) =>
    use(async (options) => {
      const context = await browser.newContext(options);
      await prepareDevice(context, ahead);
      return context.newPage();
    }),
});

async function prepareDevice(context: BrowserContext, ahead: number) {
  await context.addInitScript(moveClock, ahead);
  await context.addInitScript(trackHistorySteps);
  // Chromium lets requests through that start right after it was first told to stop some.
  await context.route('**/none', (route) => route.fallback());
  context.on('page', waitForHistorySteps);
}

/** What has closed in the app goes back in the browser's history a moment later. */
function trackHistorySteps() {
  const note = (isOnItsWay: boolean) => Object.assign(window, { isOnItsWay });
  for (const name of ['back', 'forward', 'go'] as const) {
    const step = window.history[name].bind(window.history);
    window.history[name] = (distance?: number) => {
      note(true);
      step(distance);
    };
  }
  window.addEventListener('popstate', () => note(false), { capture: true });
}

/** Such a step would end the loading of another address. */
function waitForHistorySteps(page: Page) {
  for (const name of ['goto', 'goBack', 'reload'] as const) {
    const leave = page[name].bind(page) as (...values: unknown[]) => Promise<unknown>;
    const leaveLater = async (...values: unknown[]) => {
      await page.waitForFunction(async () => {
        await new Promise(requestAnimationFrame);
        return !Reflect.get(window, 'isOnItsWay');
      });
      return leave(...values);
    };
    Object.assign(page, { [name]: leaveLater });
  }
}

/** Screen readers and the keyboard miss what can be pressed inside of something else that can. */
function reportButtonsInsideButtons() {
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

/** A page below the one in view may have the same button. */
export const tapButton = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last().tap();

/** Chooses from the first menu on the page: its own, or that of the first row that has one. */
export async function tapMenu(page: Page, name: string) {
  await page.getByRole('button', { name: 'More' }).first().tap();
  await page.getByRole('menuitem', { name, exact: true }).tap();
}

/** For `page.route`: the server does what it is asked, and nobody hears of it. */
export async function dropResponse(route: Route) {
  await route.fetch();
  await route.abort('internetdisconnected');
}

/** Somebody puts the phone away, or comes back to the app. */
export const setVisibility = (page: Page, state: 'hidden' | 'visible') =>
  page.evaluate((value) => {
    Object.defineProperty(document, 'visibilityState', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, state);

/** Waits until the device has stored a text, so that the app has it after a restart, or until it has forgotten it. */
export async function expectStored(page: Page, text: string, isStored = true) {
  await expect.poll(async () => (await page.evaluate(readIndexedDbTexts)).includes(text)).toBe(isStored);
}

async function readIndexedDbTexts() {
  const settle = <Value>(request: IDBRequest<Value>) =>
    new Promise<Value>((resolve, reject) => {
      request.onsuccess = () => resolve(request.result);
      request.onerror = () => reject(request.error);
    });
  // Without a version: the app itself makes the database.
  const [known] = await indexedDB.databases();
  if (!known?.name) return '';
  const database = await settle(indexedDB.open(known.name));
  const texts = await settle(database.transaction('texts').objectStore('texts').getAll());
  database.close();
  return texts.join();
}

/** Signs in through the dialog, which is open. */
export async function typeEmailAndCode(page: Page, data: Data, email: string) {
  await page.getByLabel('Email').fill(email);
  await tapButton(page, 'Continue');
  await page.getByLabel('Confirmation Code').fill('12345');
  await page.getByLabel('Confirmation Code').fill(data.mails.find(({ to }) => to === email)?.code ?? '');
}

/** Puts a picture of the screen into the form that is open. To read it takes a while, as on a slow device. */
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

/** Moves a finger over the screen. */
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
