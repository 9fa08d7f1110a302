import { defineConfig } from '@playwright/test';
import type { System } from '../phoneSimulator/buildPhoneApp';
import { systems } from '../phoneSimulator/systems';
import { getChromium } from '../scripts/chromium';

const phones = /e2e[\\/]phones[\\/].*\.test\.ts$/;

/**
 * Journeys run at the size of a phone in the browser, and in `phones/` on a phone of each system. What a failed one saw
 * is kept in `build/journeys`. Waits are long: they cost nothing when all is well, and the machine may be busy.
 */
export default defineConfig<{ system: System; isPlain: boolean; isSlow: boolean }>({
  projects: [
    { name: 'browser app', testMatch: 'browserApp.setup.ts' },
    // What matters most also works with a server that knows no more than what is agreed.
    // That also hears of payments half a minute after the payer is back.
    {
      name: 'plain server',
      testIgnore: phones,
      grep: /@plain/,
      use: { isPlain: true },
      expect: { timeout: 80_000 },
      dependencies: ['browser app'],
    },
    // Some journeys of each role, with the response times of a slow mobile connection.
    {
      name: 'slow connection',
      testIgnore: phones,
      grep: /@slow/,
      use: { isSlow: true },
      expect: { timeout: 80_000 },
      dependencies: ['browser app'],
    },
    ...systems.flatMap((system) => [
      { name: `${system} app`, testMatch: 'phones/apps.setup.ts', use: { system } },
      { name: system, testMatch: phones, use: { system }, dependencies: [`${system} app`] },
    ]),
    // Last, since theirs are the shortest: none goes on alone at the end.
    { name: 'browser', testIgnore: phones, dependencies: ['browser app'] },
  ],
  outputDir: '../build/journeys',
  fullyParallel: true,
  // Most of the time a journey waits.
  workers: '150%',
  timeout: 240_000,
  expect: { timeout: 40_000 },
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: 'en-US',
    timezoneId: 'Europe/Berlin',
    screenshot: 'only-on-failure',
    // No page is open for long enough to be worth optimizing its code.
    launchOptions: { executablePath: getChromium(), args: ['--js-flags=--no-opt --no-maglev'] },
  },
});
