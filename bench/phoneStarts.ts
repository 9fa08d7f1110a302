/** Starts the app and the baseline app in turns on the phone simulator, and prints the ratio of their durations. */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { type PhoneApp, readPhoneApp } from '../phoneSimulator/buildPhoneApp';
import { createPersistentState, type PersistentState } from '../phoneSimulator/PersistentState';
import { signIn } from '../phoneSimulator/signIn';
import { startPhone } from '../phoneSimulator/startPhone';
import { startServer } from '../server/startServer';
import { buildBlankApp } from './buildBlankApp';
import { compareDurations } from './compareDurations';

async function main() {
  // Disable source maps: a library creates stack traces, which are slow with them.
  process.setSourceMapsEnabled(false);
  const app = readPhoneApp('android');
  const code = join(buildBlankApp('android', '--no-bytecode', '--no-minify'), '_expo/static/js/android');
  const blankApp = { ...app, bundle: join(code, readdirSync(code)[0]!) };
  const memory = await createStateAfterFirstUse(app);
  const ratio = await compareDurations(
    () => measureTimeUntilText(app, 'Harbor Pier', memory),
    () => measureTimeUntilText(blankApp, 'Tab', createPersistentState()),
  );
  console.log(ratio);
}

/** Returns what is stored on a phone after the app was used once. */
async function createStateAfterFirstUse(app: PhoneApp): Promise<PersistentState> {
  const memory = createPersistentState();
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
 * Returns the time from the moment when all modules are defined until a text is rendered. Compilation is excluded,
 * since phones run precompiled bytecode; so are responses, which arrive after the first screen, and layout, which is
 * native code on phones.
 */
async function measureTimeUntilText(app: PhoneApp, text: string, memory: PersistentState): Promise<number> {
  // Let timers of earlier starts finish, and free their memory.
  await pause(50);
  globalThis.gc?.();
  const phone = await startPhone({ app, memory, serverAddress: 'http://localhost', connection: { isHanging: true } });
  // Checks after each task of the app, so that later rendering is not included.
  await phone.find(text, 60_000, 0);
  const time = performance.now() - phone.startTime - phone.views.getLayoutTime();
  phone.turnOff();
  return time;
}

main().then(() => process.exit());
