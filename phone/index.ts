/** Opens a link of the app on a phone; tells what a person reads there, and what went wrong, and takes a picture. */
import { parseArgs } from 'node:util';
import { startServer } from '../server/startServer';
import { buildPhoneApp, type System } from './buildPhoneApp';
import { drawPicture } from './drawPicture';
import { createMemory } from './Memory';
import { signIn } from './signIn';
import { startPhone } from './startPhone';

const usage = `npm run phone -- [android|ios] [link] [options]

  --as anna@example.com   who is signed in; nobody without it
  --dark                  in the dark look
  --language uk           of the phone, instead of en-US
  --size 320x640          of the screen, instead of 390x844
  --text 1.5              how much larger texts are than usual
  --tap "Book"            then taps what bears this text or name; can be repeated
  --picture file.png      instead of build/phone/android.png or ios.png
  --log                   with all that the app did`;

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
  const [system = 'android', link = '/suite/organizations'] = positionals;
  const [width, height] = values.size.split('x').map(Number);
  if (values.help || !['android', 'ios'].includes(system) || !width || !height) return console.log(usage);

  const app = buildPhoneApp(system as System);
  const server = await startServer({ port: 0 });
  const memory = createMemory();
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
  for (const text of phone.views.findMisplacedTexts()) console.log(`\nNot in its place: ${text}`);
  for (const text of phone.views.findCutTexts()) console.log(`\nLoses its end: ${text}`);
  for (const text of phone.views.findFaintTexts()) console.log(`\nHard to read: ${text}`);
  if (values.log) console.log(phone.log.map(({ kind, text }) => `${kind}: ${text.slice(0, 200)}`).join('\n'));
  else for (const error of phone.errors()) console.log(`\n${error.slice(0, 1000)}`);
  const picture = values.picture ?? `build/phone/${system}.png`;
  await drawPicture(phone.views, picture);
  console.log(`\n${picture}`);
}

main()
  .catch((error: Error) => {
    console.error(error.message);
    process.exitCode = 1;
  })
  // The phone's timers would go on.
  .finally(() => process.exit());
