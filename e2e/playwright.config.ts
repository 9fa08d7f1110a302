import { defineConfig } from '@playwright/test';
import type { Platform } from '../phoneSimulator/buildPhoneApp';
import { platforms } from '../phoneSimulator/platforms';
import { getChromium } from '../scripts/chromium';

const phones = /e2e[\\/]phones[\\/].*\.test\.ts$/;

/**
 * End-to-end tests run in a browser of phone size, those in `phones/` on simulated phones with Android and iOS.
 * Screenshots of failed tests are stored in `build/journeys`. Timeouts are long, because the machine may be busy.
 */
export default defineConfig<{ platform: Platform; isPlain: boolean; isSlow: boolean }>({
  projects: [
    { name: 'browser app', testMatch: 'browserApp.setup.ts' },
    // The most important tests also run with a server that is limited to the documented API. It confirms payments 30
    // seconds after the payer has returned to the app, hence the long timeout.
    {
      name: 'plain server',
      testIgnore: phones,
      grep: /@plain/,
      use: { isPlain: true },
      expect: { timeout: 80_000 },
      dependencies: ['browser app'],
    },
    // Some tests of each role also run with the response times of a slow mobile connection.
    {
      name: 'slow connection',
      testIgnore: phones,
      grep: /@slow/,
      use: { isSlow: true },
      expect: { timeout: 80_000 },
      dependencies: ['browser app'],
    },
    ...platforms.flatMap((platform) => [
      { name: `${platform} app`, testMatch: 'phones/apps.setup.ts', use: { platform } },
      { name: platform, testMatch: phones, use: { platform }, dependencies: [`${platform} app`] },
    ]),
    // The shortest tests run last, so that all workers finish at about the same time.
    { name: 'browser', testIgnore: phones, dependencies: ['browser app'] },
  ],
  outputDir: '../build/journeys',
  fullyParallel: true,
  // Tests spend most of their time waiting, so run more of them than there are cores.
  workers: '150%',
  timeout: 240_000,
  expect: { timeout: 40_000 },
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  use: {
    // By default, a tap on a missing button would wait until the test times out.
    actionTimeout: 80_000,
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: 'en-US',
    timezoneId: 'Europe/Berlin',
    screenshot: 'only-on-failure',
    // Disable the optimizing compilers of V8: no page is open for long enough to benefit from them.
    launchOptions: { executablePath: getChromium(), args: ['--js-flags=--no-opt --no-maglev'] },
  },
});
