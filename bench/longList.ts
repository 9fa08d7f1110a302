import type { Page } from '@playwright/test';
import { compareDurations, type Measurement } from './compareDurations';
import { measureScrollSlowdown, openOnSlowPhone } from './slowPhone';

export const longListFirstRender: Measurement = {
  title: 'First draw of a list of 5,000 rows, against one of 50',
  aim: 1.2,
  run: () =>
    openOnSlowPhone('/?gallery', (page) =>
      compareDurations(
        () => measureFirstRender(page, 'Long list'),
        () => measureFirstRender(page, 'Short list'),
      ),
    ),
};

export const longListScrolling: Measurement = {
  title: 'Scrolling through a list of 5,000 rows, against the same frames without any change',
  aim: 1.5,
  run: () =>
    openOnSlowPhone('/?gallery', async (page) => {
      await measureFirstRender(page, 'Long list');
      return measureScrollSlowdown(page.getByRole('checkbox').first(), 60);
    }),
};

async function measureFirstRender(page: Page, list: string): Promise<number> {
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
