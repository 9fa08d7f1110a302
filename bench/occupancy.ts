import type { Page } from '@playwright/test';
import { DAY } from '@/data/dates/durations';
import { createSampleData } from '../server/data/sampleData';
import { compareDurations, type Measurement } from './compareDurations';
import { createScrollMeasurement, openOnSlowPhone } from './slowPhone';

const OCCUPANCY_PATH = '/welcome/anna?path=/suite/organizations/harbor-pier/analytics';

export const occupancyScrolling = createScrollMeasurement('the occupancy of 400 desks over a year', {
  path: `${OCCUPANCY_PATH}/occupancy`,
  // Use a month label, because rows unmount when they are scrolled out of view.
  row: (page) => page.getByText('Jan', { exact: true }).first(),
  createData: () => createLocationWithDesks(400),
});

export const occupancyOpening: Measurement = {
  title: 'Opening the occupancy of 400 desks over a year, against that of the 20 in sight',
  aim: 1.5,
  run: () =>
    openOnSlowPhone(
      OCCUPANCY_PATH,
      (full) =>
        openOnSlowPhone(
          OCCUPANCY_PATH,
          (small) =>
            compareDurations(
              () => measureOpening(full),
              () => measureOpening(small),
              7,
            ),
          createLocationWithDesks(20),
        ),
      createLocationWithDesks(400),
    ),
};

/** Returns the time until the first frame with desks. Those outside the viewport are rendered later. */
async function measureOpening(page: Page): Promise<number> {
  const time = await page.getByRole('button', { name: /^Occupancy/ }).evaluate(async (card: HTMLElement) => {
    const start = performance.now();
    card.click();
    do await new Promise(requestAnimationFrame);
    while (!document.body.textContent.includes('Desk 001'));
    await new Promise((resolve) => setTimeout(resolve));
    return performance.now() - start;
  });
  await page.getByRole('link', { name: /back/ }).last().click();
  await page.waitForTimeout(500);
  return time;
}

/** Each desk is assigned to another company every quarter. */
function createLocationWithDesks(desks: number) {
  const data = createSampleData();
  const [desk] = data.desks;
  if (!desk) throw new Error('The sample data has no desks.');
  const companies = Array.from({ length: 100 }, (_, index) => ({
    id: `company-${index}`,
    organizationRef: desk.organizationRef,
    title: `Company ${index}`,
    planPeriod: 'MONTH' as const,
    planDateStart: new Date(Date.now() + ((index % 5) * 90 - 30) * DAY).toISOString(),
    planDateEnd: new Date(Date.now() + ((index % 5) * 90 + 55) * DAY).toISOString(),
  }));
  data.companies.push(...companies);
  data.rooms = [];
  data.desks = Array.from({ length: desks }, (_, index) => ({
    ...desk,
    id: `desk-${index}`,
    title: `Desk ${String(index + 1).padStart(3, '0')}`,
    companies: companies.slice((index % 20) * 5, (index % 20) * 5 + 5).map(({ id, title }) => ({ id, title })),
  }));
  return data;
}
