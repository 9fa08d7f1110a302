/** Starts the server and Expo's bundler; both follow changes of the code. The bundler prints the addresses. */
import { spawn } from 'node:child_process';
import { connect } from 'node:net';
import './ownExpo';

const SERVER_PORT = 4000;
const BUNDLER_PORT = 8081;

const isTaken = (port: number) =>
  new Promise<boolean>((resolve) => {
    const line = connect(port, 'localhost', () => resolve(true)).on('error', () => resolve(false));
    line.unref();
  });

async function start() {
  // The app looks for the server at its port, and the server's pages for the app.
  for (const port of [SERVER_PORT, BUNDLER_PORT])
    if (await isTaken(port)) throw new Error(`Port ${port} is taken. End the program that uses it, and start again.`);

  const app = `http://localhost:${BUNDLER_PORT}`;
  const server = spawn('tsx', ['watch', '--clear-screen=false', 'server/index.ts', '--app', app], {
    stdio: ['ignore', 'inherit', 'inherit'],
  });
  const bundler = spawn('expo', ['start', '--offline', '--port', String(BUNDLER_PORT)], { stdio: 'inherit' });
  bundler.on('exit', (code) => {
    server.kill();
    process.exitCode = code ?? 0;
  });
}

start().catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
