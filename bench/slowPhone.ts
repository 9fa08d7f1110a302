import { chromium, type JSHandle, type Locator, type Page } from '@playwright/test';
import { getChromium } from '../scripts/chromium';
import type { Data } from '../server/data/data';
import { startServer } from '../server/startServer';
import { compareDurations, isDryRun, type Measurement } from './compareDurations';

/** Throttles the CPU to the speed of a phone, except in dry runs. */
export async function throttleCpu(page: Page) {
  if (isDryRun) return;
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
}

/** Opens a path of the app at phone size with a throttled CPU. */
export async function openOnSlowPhone<Result>(
  path: string,
  measure: (page: Page) => Promise<Result>,
  data?: Data,
): Promise<Result> {
  const app = await startServer({ port: 0, data });
  const browser = await chromium.launch({ executablePath: getChromium() });
  try {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    await page.goto(`${app.address}${path}`);
    await throttleCpu(page);
    return await measure(page);
  } finally {
    await Promise.all([browser.close(), app.close()]);
  }
}

/**
 * Returns the duration of scrolling the list that contains `row`, divided by that of the same number of frames without
 * scrolling.
 */
export async function measureScrollSlowdown(row: Locator, pixelsPerFrame: number): Promise<number> {
  // Find the list first, because the row unmounts when it is scrolled out of view.
  const list = await row.evaluateHandle((element) => {
    let around: Element | null = element;
    while (around && (around.scrollHeight <= around.clientHeight || getComputedStyle(around).overflowY === 'visible'))
      around = around.parentElement;
    if (!around) throw new Error('Nothing scrolls here.');
    return around;
  });
  return compareDurations(
    () => measureScrollTime(list, pixelsPerFrame),
    () => measureScrollTime(list, 0),
    9,
  );
}

/** Returns the duration of 120 frames, which take two seconds at 60 fps. */
const measureScrollTime = (scroller: JSHandle<Element>, pixelsPerFrame: number): Promise<number> =>
  scroller.evaluate(async (list, pixels) => {
    // Scroll back after half of the list, so that the end is never reached. Offsets of inverted lists are negative.
    const ahead = getComputedStyle(list).flexDirection === 'column-reverse' ? -pixels : pixels;
    const step = Math.abs(list.scrollTop) > list.scrollHeight / 2 ? -ahead : ahead;
    const start = performance.now();
    for (let frame = 0; frame < 120; frame++) {
      list.scrollBy(0, step);
      await new Promise(requestAnimationFrame);
    }
    return performance.now() - start;
  }, pixelsPerFrame);

/** Measures scrolling through a long list. */
export const createScrollMeasurement = (
  list: string,
  { path, row, createData }: { path: string; row: (page: Page) => Locator; createData?: () => Data },
): Measurement => ({
  title: `Scrolling through ${list}, against the same frames without any change`,
  aim: 1.5,
  run: () => openOnSlowPhone(path, (page) => measureScrollSlowdown(row(page), 30), createData?.()),
});
