/** Fails if a port is in use. `npm start` runs it first, because installing and building take minutes. */
import { connect } from 'node:net';

const isTaken = (port) =>
  new Promise((resolve) => {
    connect(port, 'localhost', () => resolve(true)).on('error', () => resolve(false));
  });

const taken = [];
for (const port of process.argv.slice(2)) if (await isTaken(Number(port))) taken.push(port);

if (taken.length > 0) {
  // Only `npm start` can use another port.
  const advice =
    process.env.npm_lifecycle_event === 'start' ? 'Free it, or use another: PORT=4001 npm start' : 'Free it first.';
  console.error(taken.map((port) => `Port ${port} is in use. `).join('') + advice);
}
process.exit(taken.length > 0 ? 1 : 0);
