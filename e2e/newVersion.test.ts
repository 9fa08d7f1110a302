import { cpSync, existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { startServer } from '../server/startServer';
import { test as journey, tapButton } from './journey';

const { expect } = journey;

/** `deploy` publishes a new version of the app: the same code with different file names. */
const test = journey.extend<{ folders: string[]; deploy: () => void }>({
  folders: ({}, use, info) => use([info.outputPath('app'), info.outputPath('app-before')]),

  deploy: async ({ folders: [current = '', before = ''] }, use) => {
    let version = 0;
    const deploy = () => {
      version += 1;
      rmSync(before, { recursive: true, force: true });
      if (existsSync(current)) renameSync(current, before);
      // Skip the compressed files, because they refer to the old file names.
      cpSync('dist/web', current, { recursive: true, filter: (file) => !file.endsWith('.gz') });
      const scripts = join(current, '_expo/static/js/web');
      for (const file of [join(current, 'index.html'), ...readdirSync(scripts).map((name) => join(scripts, name))]) {
        const rename = (text: string) => text.replace(/(-[0-9a-f]{32})\.js/g, `$1-${version}.js`);
        writeFileSync(file, rename(readFileSync(file, 'utf8')));
        renameSync(file, rename(file));
      }
    };
    deploy();
    await use(deploy);
  },

  baseURL: async ({ data, folders, deploy: _ }, use) => {
    const server = await startServer({ port: 0, data, appFolders: folders });
    await use(server.address);
    await server.close();
  },
});

test('a member keeps an unsent message and a draft while new versions of the app are deployed', async ({
  page,
  data,
  signIn,
  deploy,
  expectedErrors,
}) => {
  await signIn('ben@example.com');
  await page.goto('/suite/chats');
  await page.getByText('Hugo Martin').tap();
  await page.getByLabel('Message', { exact: true }).fill('Still there?');
  data.blocks.push({ userRef: 'user-hugo', blockedRef: 'user-ben' });
  await tapButton(page, 'Send');
  await expect(page.getByText('Not sent').last()).toBeVisible();
  data.blocks.pop();
  await page.goBack();
  const mark = () => page.evaluate(() => Object.assign(window, { isMarked: true }));
  const isMarked = () => page.evaluate(() => 'isMarked' in window);
  await mark();

  await test.step('the open page can still load files of the previous version', async () => {
    deploy();
    await page.getByRole('tab', { name: 'Account' }).tap();
    await tapButton(page, 'Room Bookings');
    await expect(page.getByRole('heading', { name: 'Room Bookings' })).toBeVisible();
    expect(await isMarked()).toBe(true);
  });

  await test.step('when these files have been deleted, the new version starts on the page that the member opens', async () => {
    expectedErrors.push(/status of 404 .*\/_expo\//);
    deploy();
    await page.goBack();
    await tapButton(page, 'Desk Bookings');
    await expect(page.getByRole('heading', { name: 'Desk Bookings' })).toBeVisible();
    await expect(page).toHaveURL('/suite/account/desk_bookings');
    expect(await isMarked()).toBe(false);
    await page.goto('/suite/chats');
    await page.getByText('Hugo Martin').tap();
    await expect(page.getByLabel('You', { exact: true }).filter({ hasText: 'Still there?' })).toBeVisible();
    await expect(page.getByText('Not sent').last()).toBeVisible();
  });

  await test.step('the new version restores the draft of a message', async () => {
    const field = page.getByLabel('Message', { exact: true });
    await field.fill('Then let us');
    // Wait for the background tabs, whose code loads soon after the start. Without that code, the app would reload
    // before the tap.
    for (const name of ['Notification Settings', 'Room Bookings'])
      await expect(page.getByRole('button', { name, includeHidden: true })).toBeAttached();
    deploy();
    deploy();
    await mark();
    await page.getByText('Hugo Martin').filter({ visible: true }).last().tap();
    await expect(page).toHaveURL('/suite/profile/user-hugo');
    await expect.poll(() => isMarked().catch(() => true)).toBe(false);
    await page.goto('/suite/chats/user-hugo');
    await expect(field).toHaveValue('Then let us');
  });
});

test('a guest opens a screen without a connection, and it loads once the connection is back', async ({
  page,
  expectedErrors,
}) => {
  expectedErrors.push(/ERR_INTERNET_DISCONNECTED/);
  await page.goto('/suite/account');
  await expect(page.getByRole('button', { name: 'Log In' })).toBeVisible();
  await page.route('**/_expo/**', (route) => route.abort('internetdisconnected'));
  await tapButton(page, 'Log In');
  await expect(page.getByRole('progressbar')).toBeVisible();
  await page.unroute('**/_expo/**');
  await expect(page.getByLabel('Email')).toBeVisible();
});

test('a member opens a page behind a captive portal, and it loads once the portal grants access', async ({
  page,
  signIn,
  expectedErrors,
}) => {
  await signIn('ben@example.com');
  await page.goto('/suite/account');
  await expect(page.getByRole('button', { name: 'Room Bookings' })).toBeVisible();
  // The browser parses the HTML page as JavaScript, which causes an error without a message.
  expectedErrors.push(/^$/);
  await page.route('**/*', (route) => route.fulfill({ contentType: 'text/html', body: '<html>Welcome!</html>' }));
  // Wait until the app has checked whether the server is reachable. A real user needs longer to log in to a captive
  // portal.
  const serverCheck = page.waitForResponse((response) => new URL(response.url()).pathname === '/');
  await tapButton(page, 'Room Bookings');
  await (await serverCheck).finished();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await page.unroute('**/*');
  await expect(page.getByRole('heading', { name: 'Room Bookings' })).toBeVisible();
});

test('a visitor display keeps working after two new versions of the app have been deployed', async ({
  openDevice,
  deploy,
}) => {
  const reception = await openDevice({ viewport: { width: 800, height: 1280 } });
  await reception.goto(`/welcome/anna?path=${encodeURIComponent('/suite/organizations/harbor-pier/visitors')}`);
  await tapButton(reception, 'More');
  await reception.getByRole('menuitem', { name: 'Visitor Display' }).tap();
  await expect(reception.getByRole('button', { name: 'Leave Contacts' })).toBeVisible();
  deploy();
  deploy();
  await tapButton(reception, 'Leave Contacts');
  await expect(reception.getByLabel('First Name')).toBeVisible();
});
