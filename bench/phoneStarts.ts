/** Starts the app and the blank one by turns, and prints how their times compare. */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { type PhoneApp, readPhoneApp } from '../phone/buildPhoneApp';
import { createMemory, type Memory } from '../phone/Memory';
import { signIn } from '../phone/signIn';
import { startPhone } from '../phone/startPhone';
import { startServer } from '../server/startServer';
import { buildBlankApp } from './buildBlankApp';
import { compare } from './compare';

async function main() {
  // A library notes where its calls come from, which takes long where each place is looked up in its source.
  process.setSourceMapsEnabled(false);
  const app = readPhoneApp('android');
  const code = join(buildBlankApp('android', '--no-bytecode', '--no-minify'), '_expo/static/js/android');
  const blankApp = { ...app, bundle: join(code, readdirSync(code)[0]!) };
  const memory = await visitOnce(app);
  const ratio = await compare(
    () => timeUntilText(app, 'Harbor Pier', memory),
    () => timeUntilText(blankApp, 'Tab', createMemory()),
  );
  console.log(ratio);
}

/** What a phone has stored after somebody has used the app. */
async function visitOnce(app: PhoneApp): Promise<Memory> {
  const memory = createMemory();
  const server = await startServer({ port: 0 });
  await signIn('ben@example.com', memory, server);
  const phone = await startPhone({ app, memory, serverAddress: server.address });
  await phone.find('Harbor Pier');
  await phone.settle();
  await phone.leave();
  await phone.settle();
  phone.turnOff();
  await server.close();
  return memory;
}

/**
 * Phones run code that was compiled before: here the first start does that, and the time counts from the moment on when
 * all modules are defined. The server's answers come later than the first screen, and what a phone does outside of the
 * app's code is left out.
 */
async function timeUntilText(app: PhoneApp, text: string, memory: Memory): Promise<number> {
  // Earlier starts leave nothing to end or to clean up in this one.
  await pause(50);
  globalThis.gc?.();
  const phone = await startPhone({ app, memory, serverAddress: 'http://localhost', connection: { isHanging: true } });
  // Looks at once after each piece of the app's work: what the app draws later, nobody waits for.
  await phone.find(text, 60_000, 0);
  const time = performance.now() - phone.startTime - phone.views.getLayoutTime();
  phone.turnOff();
  return time;
}

main().then(() => process.exit());
