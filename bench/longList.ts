import { chromium, type Locator, type Page } from '@playwright/test';
import { getChromium } from '../scripts/chromium';
import { startServer } from '../server/startServer';
import { compare, type Measurement } from './compare';

export const longListFirstDraw: Measurement = {
  title: 'First draw of a list of 5,000 rows, against one of 50',
  aim: 1.2,
  run: () =>
    withGallery((page) =>
      compare(
        () => timeUntilDrawn(page, 'Long list'),
        () => timeUntilDrawn(page, 'Short list'),
      ),
    ),
};

export const longListScrolling: Measurement = {
  title: 'Scrolling through a list of 5,000 rows, against the same frames without any change',
  aim: 1.5,
  run: () =>
    withGallery(async (page) => {
      await timeUntilDrawn(page, 'Long list');
      return compare(
        () => timeToScroll(page.getByRole('checkbox'), 60),
        () => timeToScroll(page.getByRole('checkbox'), 0),
      );
    }),
};

/** The kit's gallery, on a processor slowed to that of a phone. */
async function withGallery(measure: (page: Page) => Promise<number>): Promise<number> {
  const app = await startServer({ port: 0 });
  const browser = await chromium.launch({ executablePath: getChromium() });
  try {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    await page.goto(`${app.address}/?gallery`);
    return await measure(page);
  } finally {
    await Promise.all([browser.close(), app.close()]);
  }
}

async function timeUntilDrawn(page: Page, list: string): Promise<number> {
  const back = page.getByRole('link', { name: /back/ });
  if (await back.isVisible()) await back.click();
  const entry = page.getByRole('button', { name: list });
  await entry.waitFor();
  return entry.evaluate(async (button: HTMLElement) => {
    const start = performance.now();
    button.click();
    while (!document.body.textContent.includes('Person 10')) await new Promise(requestAnimationFrame);
    return performance.now() - start;
  });
}

/** Two seconds of frames at the browser's usual pace, in the list that holds the rows. */
export const timeToScroll = (rows: Locator, pixelsPerFrame: number): Promise<number> =>
  rows.first().evaluate(async (row, pixels) => {
    let list: Element | null = row;
    while (list && list.scrollHeight <= list.clientHeight) list = list.parentElement;
    const start = performance.now();
    for (let frame = 0; frame < 120; frame++) {
      list?.scrollBy(0, pixels);
      await new Promise(requestAnimationFrame);
    }
    return performance.now() - start;
  }, pixelsPerFrame);
