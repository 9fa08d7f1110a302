import { chromium, type Page } from '@playwright/test';
import { getChromium } from '../scripts/chromium';
import { fromNow } from '../server/data/clock';
import { createSampleData } from '../server/data/sampleData';
import { startServer } from '../server/startServer';
import { compare, type Measurement } from './compare';

const LAST = 'The very last message';

export const conversationOpening: Measurement = {
  title: 'Opening a conversation of 5,000 messages at its end, against one of 20',
  aim: 1.2,
  run: () =>
    withChats((page) =>
      compare(
        () => timeOpening(page, 'Grace Hill'),
        () => timeOpening(page, 'Hugo Martin'),
        7,
      ),
    ),
};

export const conversationScrolling: Measurement = {
  title: 'Scrolling up through 5,000 messages, against the same frames without any change',
  aim: 1.5,
  run: () =>
    withChats(async (page) => {
      await timeOpening(page, 'Grace Hill', true);
      return compare(
        () => timeToScroll(page, 60),
        () => timeToScroll(page, 0),
        7,
      );
    }),
};

/** Ben's chats, on a processor slowed to that of a phone. */
async function withChats(measure: (page: Page) => Promise<number>): Promise<number> {
  const data = createSampleData();
  const talk = (userRefSender: string, count: number) =>
    Array.from({ length: count }, (_, index) => ({
      id: `${userRefSender} ${index}`,
      createDate: fromNow(index - count),
      text: index === count - 1 ? LAST : `Message ${index} of a long talk about this and that`,
      userRefSender,
      userRefReceiver: 'user-ben',
    }));
  data.chatMessages = [...talk('user-grace', 5000), ...talk('user-hugo', 20)];

  const app = await startServer({ port: 0, data });
  const browser = await chromium.launch({ executablePath: getChromium() });
  try {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    const devTools = await page.context().newCDPSession(page);
    await page.goto(`${app.address}/welcome/ben?path=/suite/chats`);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    return await measure(page);
  } finally {
    await Promise.all([browser.close(), app.close()]);
  }
}

async function timeOpening(page: Page, person: string, isLeftOpen = false): Promise<number> {
  const row = page.getByRole('button', { name: new RegExp(`${person}.*${LAST}`) });
  await row.waitFor();
  const time = await row.evaluate(async (button: HTMLElement, last) => {
    const start = performance.now();
    button.click();
    while (
      ![...document.querySelectorAll('[dir=auto]')].some(
        (text) => text.textContent === last && !text.closest('button') && text.getBoundingClientRect().top > 500,
      )
    )
      await new Promise(requestAnimationFrame);
    return performance.now() - start;
  }, LAST);
  if (!isLeftOpen) {
    await page.getByRole('link', { name: /back/ }).last().click();
    await page.getByLabel('Message', { exact: true }).waitFor({ state: 'detached' });
  }
  return time;
}

/** Two seconds of frames at the browser's usual pace. */
const timeToScroll = (page: Page, pixelsPerFrame: number): Promise<number> =>
  page
    .getByText(/^Message \d+ of a long talk/)
    .last()
    .evaluate(async (text, pixels) => {
      let list: Element | null = text;
      while (list && getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;
      const start = performance.now();
      for (let frame = 0; frame < 120; frame++) {
        list?.scrollBy(0, pixels);
        await new Promise(requestAnimationFrame);
      }
      return performance.now() - start;
    }, pixelsPerFrame);
