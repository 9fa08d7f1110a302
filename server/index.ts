import { parseArgs } from 'node:util';
import { startServer } from './startServer';

async function main() {
  const { values } = parseArgs({
    options: { port: { type: 'string', default: '4000' }, app: { type: 'string' }, plain: { type: 'boolean' } },
  });
  const { address } = await startServer({ port: Number(values.port), appAddress: values.app, isPlain: values.plain });
  console.log(`\nOpen ${address}/welcome\n`);
}

main().catch((error) => {
  const isTaken = error.code === 'EADDRINUSE';
  console.error(
    isTaken ? `Port ${error.port} is taken. Free it, or use another: npm start -- --port 4001` : error.message,
  );
  process.exit(1);
});
