/** Starts the server and Expo's bundler; both follow changes of the code. The bundler prints the addresses. */
import { spawn } from 'node:child_process';
import './ownExpo';

/** The app looks for the server at its port, and the server's pages for the app. */
const SERVER_PORT = '4000';
const BUNDLER_PORT = '8081';

const app = `http://localhost:${BUNDLER_PORT}`;
const server = spawn('tsx', ['watch', '--clear-screen=false', 'server/index.ts', '--app', app], {
  stdio: ['ignore', 'inherit', 'inherit'],
  env: { ...process.env, PORT: SERVER_PORT },
});
const bundler = spawn('expo', ['start', '--offline', '--port', BUNDLER_PORT], { stdio: 'inherit' });
bundler.on('exit', (code) => {
  server.kill();
  process.exitCode = code ?? 0;
});
