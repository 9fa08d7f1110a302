import type { Page } from '@playwright/test';
import { compare, type Measurement } from './compare';
import { compareScrolling, onSlowPhone } from './slowPhone';

export const longListFirstDraw: Measurement = {
  title: 'First draw of a list of 5,000 rows, against one of 50',
  aim: 1.2,
  run: () =>
    onSlowPhone('/?gallery', (page) =>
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
    onSlowPhone('/?gallery', async (page) => {
      await timeUntilDrawn(page, 'Long list');
      return compareScrolling(page.getByRole('checkbox').first(), 60);
    }),
};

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
