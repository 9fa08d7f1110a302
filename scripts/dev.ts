/**
 * Starts the mock server and Metro. The server restarts when a file in `server/` changes, which resets its data and
 * signs out all users.
 */
import { spawn, spawnSync } from 'node:child_process';
import './ownExpo';

/** Fixed ports: the app expects the server on 4000, and the server's pages link to Metro. */
const SERVER_PORT = '4000';
const BUNDLER_PORT = '8081';

const { status } = spawnSync('node', ['scripts/checkPorts.mjs', SERVER_PORT, BUNDLER_PORT], { stdio: 'inherit' });
if (status !== 0) process.exit(1);

const app = `http://localhost:${BUNDLER_PORT}`;
// Listen on all network interfaces, so that phones can connect.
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
