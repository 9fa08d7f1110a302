import type { Page } from '@playwright/test';
import { createSampleData } from '../server/data/sampleData';
import { minutesFromNow } from '../server/data/sampleDates';
import { compareDurations, type Measurement } from './compareDurations';
import { measureScrollSlowdown, openOnSlowPhone } from './slowPhone';

const LAST_MESSAGE = 'The very last message';

export const conversationOpening: Measurement = {
  title: 'Opening a conversation of 5,000 messages at its end, against one of 50, which is a page',
  aim: 1.2,
  run: () =>
    measureInChats((page) =>
      compareDurations(
        () => measureOpening(page, 'Grace Hill'),
        () => measureOpening(page, 'Hugo Martin'),
        7,
      ),
    ),
};

export const conversationScrolling: Measurement = {
  title: 'Scrolling up through 5,000 messages, against the same frames without any change',
  aim: 1.5,
  run: () =>
    measureInChats(async (page) => {
      await measureOpening(page, 'Grace Hill', true);
      return measureScrollSlowdown(page.getByText(/^Message \d+ of a long talk/).last(), 60);
    }),
};

/** Opens Ben's chats with a throttled CPU. */
function measureInChats(measure: (page: Page) => Promise<number>): Promise<number> {
  const data = createSampleData();
  const talk = (userRefSender: string, count: number) =>
    Array.from({ length: count }, (_, index) => ({
      id: `${userRefSender} ${index}`,
      createDate: minutesFromNow(index - count),
      text: index === count - 1 ? LAST_MESSAGE : `Message ${index} of a long talk about this and that`,
      userRefSender,
      userRefReceiver: 'user-ben',
    }));
  data.chatMessages = [...talk('user-grace', 5000), ...talk('user-hugo', 50)];

  return openOnSlowPhone('/welcome/ben?path=/suite/chats', measure, data);
}

async function measureOpening(page: Page, person: string, isLeftOpen = false): Promise<number> {
  const row = page.getByRole('button', { name: new RegExp(`${person}.*${LAST_MESSAGE}`) });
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
  }, LAST_MESSAGE);
  if (!isLeftOpen) {
    await page.getByRole('link', { name: /back/ }).last().click();
    await page.getByLabel('Message', { exact: true }).waitFor({ state: 'detached' });
  }
  return time;
}
