import { parseArgs } from 'node:util';
import { startServer } from './startServer';

async function main() {
  const { values } = parseArgs({
    options: {
      app: { type: 'string' },
      host: { type: 'string' },
      plain: { type: 'boolean' },
      slow: { type: 'boolean' },
    },
  });
  const { address } = await startServer({
    port: Number(process.env.PORT || 4000),
    host: values.host,
    appAddress: values.app,
    isPlain: values.plain,
    isSlow: values.slow,
  });
  console.log(`\nOpen ${address}/welcome\n`);
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
