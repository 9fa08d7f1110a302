/**
 * Starts the server and Expo's bundler, which prints the addresses. Both follow changes of the code, the server those in
 * `server/` alone: with a new start it forgets its data, and who has signed in.
 */
import { spawn, spawnSync } from 'node:child_process';
import './ownExpo';

/** The app looks for the server at its port, and the server's pages for the app. */
const SERVER_PORT = '4000';
const BUNDLER_PORT = '8081';

const { status } = spawnSync('node', ['scripts/checkPorts.mjs', SERVER_PORT, BUNDLER_PORT], { stdio: 'inherit' });
if (status !== 0) process.exit(1);

const app = `http://localhost:${BUNDLER_PORT}`;
// Phones on the same network connect to the server, too.
const serverOptions = ['--host', '0.0.0.0', '--app', app];
const server = spawn(
  'tsx',
  ['watch', '--clear-screen=false', '--exclude', 'src/**', 'server/index.ts', ...serverOptions],
  {
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...process.env, PORT: SERVER_PORT },
  },
);
const bundler = spawn('expo', ['start', '--offline', '--port', BUNDLER_PORT], { stdio: 'inherit' });
bundler.on('exit', (code) => {
  server.kill();
  process.exitCode = code ?? 0;
});
