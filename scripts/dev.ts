/** Starts the server and Expo's bundler; both follow changes of the code. The bundler prints the addresses. */
import { spawn } from 'node:child_process';

const server = spawn('tsx', ['watch', '--clear-screen=false', 'server/index.ts', '--app', 'http://localhost:8081'], {
  stdio: ['ignore', 'inherit', 'inherit'],
});
const bundler = spawn('expo', ['start', '--offline'], { stdio: 'inherit' });

bundler.on('exit', (code) => {
  server.kill();
  process.exitCode = code ?? 0;
});
