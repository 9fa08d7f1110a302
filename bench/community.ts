import { chromium, type Page } from '@playwright/test';
import { MEMBER_ROLE_TYPE } from '@/data/records/membership';
import { getChromium } from '../scripts/chromium';
import { createSampleData } from '../server/data/sampleData';
import { minutesFromNow } from '../server/data/sampleDates';
import { startServer } from '../server/startServer';
import { compareDurations, type Measurement } from './compareDurations';
import { measureScrollSlowdown, throttleCpu } from './slowPhone';

const LOCATION_PATH = '/suite/organizations/harbor-pier';
const ROUNDS = 9;

const createPageMeasurement = (what: string, measure: (page: Page) => Promise<number>): Measurement => ({
  title: `${what} 3,000 members and 400 companies, against 30 and 4`,
  aim: 1.3,
  run: () =>
    measureInCommunities((large, small) =>
      compareDurations(
        () => measure(large),
        () => measure(small),
        ROUNDS,
      ),
    ),
});

export const communityOpening = createPageMeasurement('Opening a community of', async (page) => {
  await page.getByRole('link', { name: /back/ }).last().click();
  const entry = page.getByRole('button', { name: /^Community \d/ });
  await entry.waitFor();
  return entry.evaluate(async (button: HTMLElement) => {
    const start = performance.now();
    button.click();
    while (!document.querySelector('[aria-label="Company 0001"]')) await new Promise(requestAnimationFrame);
    return performance.now() - start;
  });
});

export const communitySorting = createPageMeasurement('Sorting', async (page) => {
  await page.getByRole('tab', { name: 'Users' }).click();
  return page
    .getByRole('button', { name: 'Name', exact: true })
    .last()
    .evaluate(async (title: HTMLElement) => {
      const before = document.querySelector('[aria-label^="Person "]')?.ariaLabel;
      const start = performance.now();
      title.click();
      while (document.querySelector('[aria-label^="Person "]')?.ariaLabel === before)
        await new Promise(requestAnimationFrame);
      return performance.now() - start;
    });
});

let searchCount = 0;

/** Includes the debounce time of the search. */
export const communitySearching = createPageMeasurement('Searching among', async (page) => {
  const search = page.getByRole('textbox', { name: 'Search' });
  if (!(await search.isVisible())) {
    await page.getByRole('tab', { name: 'Users' }).click();
    await page.getByRole('button', { name: 'Search' }).click();
  }
  searchCount += 1;
  const index = searchCount % 4 < 2 ? 6 : 18;
  return search.evaluate(
    async (input: HTMLInputElement, { text, name }) => {
      const start = performance.now();
      input.focus();
      input.select();
      document.execCommand('insertText', false, text);
      while ([...document.querySelectorAll('[aria-label^="Person "]')].at(-1)?.ariaLabel !== name)
        await new Promise(requestAnimationFrame);
      return performance.now() - start;
    },
    { text: `person-${index}@`, name: getMemberName(index) },
  );
});

export const communityScrolling: Measurement = {
  title: 'Scrolling through 3,000 members, against the same frames without any change',
  aim: 1.5,
  run: () =>
    measureInCommunities(async (page) => {
      await page.getByRole('tab', { name: 'Users' }).click();
      return measureScrollSlowdown(page.getByRole('button', { name: /^Person / }).first(), 60);
    }),
};

/** Opens a large and a small community as an administrator, on a tablet with throttled CPU. */
async function measureInCommunities(measure: (large: Page, small: Page) => Promise<number>): Promise<number> {
  const browser = await chromium.launch({ executablePath: getChromium() });
  const apps = await Promise.all([createCommunity(3000, 400), createCommunity(30, 4)]);
  const open = async ({ address }: { address: string }) => {
    const context = await browser.newContext({ viewport: { width: 1024, height: 768 } });
    const page = await context.newPage();
    await page.goto(`${address}/welcome/anna?path=${LOCATION_PATH}/community`);
    await page.getByRole('button', { name: 'Company 0001', exact: true }).waitFor();
    await throttleCpu(page);
    return page;
  };
  try {
    return await measure(await open(apps[0]), await open(apps[1]));
  } finally {
    await Promise.all([browser.close(), ...apps.map((app) => app.close())]);
  }
}

const getPaddedNumber = (index: number) => String(index + 1).padStart(4, '0');
const getMemberName = (index: number) => `Person ${getPaddedNumber(index)}`;

function createCommunity(members: number, companies: number) {
  const data = createSampleData();
  const createDate = minutesFromNow(-100_000);

  for (let index = 0; index < companies; index++)
    data.companies.push({
      id: `company-${index}`,
      organizationRef: 'harbor-pier',
      title: `Company ${getPaddedNumber(index)}`,
      createDate,
    });
  for (let index = 0; index < members; index++) {
    const id = `person-${index}`;
    const email = `${id}@example.com`;
    data.accounts.push({
      userRef: id,
      email,
      user: { id, email, name: 'Person', surname: getPaddedNumber(index), createDate },
    });
    data.memberships.push({
      id: 1000 + index,
      type: 'member',
      roleType: MEMBER_ROLE_TYPE,
      userRef: id,
      organizationRef: 'harbor-pier',
      companyRef: `company-${index % companies}`,
      createDate,
      billBalanceTotal: (index % 50) - 25,
    });
  }
  return startServer({ port: 0, data });
}
