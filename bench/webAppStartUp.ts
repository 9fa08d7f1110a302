import fastifyStatic from '@fastify/static';
import { type Browser, chromium } from '@playwright/test';
import createFastify from 'fastify';
import { getChromium } from '../scripts/chromium';
import { startServer } from '../server/startServer';
import { buildBlankApp } from './buildBlankApp';
import { compareDurations, type Measurement } from './compareDurations';
import { throttleCpu } from './slowPhone';

export const webAppStartUp: Measurement = {
  title: 'First start to the first location, against a blank app of the same libraries',
  aim: 1.5,
  run: async () => {
    const app = await startServer({ port: 0 });
    const blankApp = await serveBlankApp();
    const browser = await chromium.launch({ executablePath: getChromium() });
    try {
      return await compareDurations(
        () => measureTimeUntilText(browser, app.address, 'Harbor Pier'),
        () => measureTimeUntilText(browser, blankApp.address, 'Nothing here'),
      );
    } finally {
      await Promise.all([browser.close(), app.close(), blankApp.close()]);
    }
  },
};

async function serveBlankApp() {
  const root = buildBlankApp('web');
  const server = createFastify({ forceCloseConnections: true });
  await server.register(fastifyStatic, { root });
  return { address: await server.listen({ port: 0 }), close: () => server.close() };
}

/** Returns the time until a text is visible, in a browser without cache and with a throttled CPU. */
async function measureTimeUntilText(browser: Browser, address: string, text: string): Promise<number> {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await throttleCpu(page);
  await page.goto(address, { waitUntil: 'commit' });
  const found = await page.waitForFunction(
    (wanted) => document.body?.textContent.includes(wanted) && performance.now(),
    text,
  );
  const time = Number(await found.jsonValue());
  await page.close();
  return time;
}
