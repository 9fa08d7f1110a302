/** Command line of the phone simulator: opens a page, prints its texts and errors, and takes a screenshot. */
import { parseArgs } from 'node:util';
import { startServer } from '../server/startServer';
import { buildPhoneApp, type Platform } from './buildPhoneApp';
import { createPersistentState } from './PersistentState';
import { signIn } from './signIn';
import { startPhone } from './startPhone';
import { takeScreenshot } from './takeScreenshot';

const usage = `npm run phone -- [android|ios] [link] [options]

  --as anna@example.com   signs a user in (default: guest)
  --dark                  uses dark mode
  --language uk           platform language (default: en-US)
  --size 320x640          screen size (default: 390x844)
  --text 1.5              font scale (default: 1)
  --tap "Book"            taps an element by text or accessible name; can be repeated
  --picture file.png      path of the screenshot (default: build/phone/android.png or ios.png)
  --log                   prints the app's whole log`;

async function main() {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      as: { type: 'string' },
      dark: { type: 'boolean' },
      language: { type: 'string' },
      size: { type: 'string', default: '390x844' },
      text: { type: 'string', default: '1' },
      tap: { type: 'string', multiple: true, default: [] },
      picture: { type: 'string' },
      log: { type: 'boolean' },
      help: { type: 'boolean' },
    },
  });
  const [platform = 'android', link = '/suite/organizations'] = positionals;
  const [width, height] = values.size.split('x').map(Number);
  if (values.help || !['android', 'ios'].includes(platform) || !width || !height) return console.log(usage);

  const app = buildPhoneApp(platform as Platform);
  const server = await startServer({ port: 0 });
  const memory = createPersistentState();
  if (values.as) await signIn(values.as, memory, server);
  const phone = await startPhone({
    app,
    memory,
    serverAddress: server.address,
    device: { link: `workspace:/${link}`, colorScheme: values.dark ? 'dark' : 'light', locale: values.language },
    screen: { size: { width, height }, fontScale: Number(values.text) },
  });
  await phone.settle();
  for (const target of values.tap) {
    await phone.tap(target);
    await phone.settle();
  }

  console.log(phone.read());
  for (const text of phone.views.findOverflowingTexts()) console.log(`\nOverflowing text: ${text}`);
  for (const text of phone.views.findTruncatedTexts()) console.log(`\nTruncated text: ${text}`);
  for (const text of phone.views.findLowContrastTexts()) console.log(`\nLow contrast: ${text}`);
  if (values.log) console.log(phone.log.map(({ kind, text }) => `${kind}: ${text.slice(0, 200)}`).join('\n'));
  else for (const error of phone.errors()) console.log(`\n${error.slice(0, 1000)}`);
  const picture = values.picture ?? `build/phone/${platform}.png`;
  await takeScreenshot(phone.views, picture);
  console.log(`\n${picture}`);
}

main()
  .catch((error: Error) => {
    console.error(error.message);
    process.exitCode = 1;
  })
  // Exit explicitly, because timers of the app are still running.
  .finally(() => process.exit());
