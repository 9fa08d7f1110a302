import { parseArgs } from 'node:util';
import { startServer } from './startServer';

const { values } = parseArgs({ options: { port: { type: 'string', default: '4000' } } });

startServer({ port: Number(values.port) }).then(
  ({ address }) => console.log(`The server is at ${address}`),
  (error) => {
    console.error(error.message);
    process.exit(1);
  },
);
