import { chromium } from '@playwright/test';
import { getChromium } from '../scripts/chromium';
import type { Data } from '../server/data/data';
import { createSampleData } from '../server/data/sampleData';
import { startServer } from '../server/startServer';
import { compare, type Measurement } from './compare';
import { timeToScroll } from './longList';

export const feedScrolling: Measurement = {
  title: 'Scrolling through a feed of 300 posts, against the same frames without any change',
  aim: 1.5,
  run: async () => {
    const server = await startServer({ port: 0, data: createData() });
    const browser = await chromium.launch({ executablePath: getChromium() });
    try {
      const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
      await page.goto(`${server.address}/suite/organizations/harbor-pier/feed`);
      const posts = page.getByRole('button', { name: 'More' });
      await posts.first().waitFor();
      const devTools = await page.context().newCDPSession(page);
      await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
      return await compare(
        () => timeToScroll(posts, 30),
        () => timeToScroll(posts, 0),
        10,
      );
    } finally {
      await Promise.all([browser.close(), server.close()]);
    }
  },
};

/** The posts of the sample data time and again. Everybody may see them, so nobody has to sign in. */
function createData(): Data {
  const data = createSampleData();
  for (const location of data.organizations) location.streamVisibilityType = 'public';
  const posts = data.activities.slice(0, 12);
  data.activities = Array.from({ length: 300 }, (_, index) => ({
    ...posts[index % posts.length]!,
    id: `post-${index}`,
    createDate: new Date(Date.now() - index * 3_600_000).toISOString(),
  }));
  return data;
}
