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
  // `/welcome` is about the mock server's users and data.
  console.log(`\nOpen ${address}${process.env.API_ADDRESS ? '/' : '/welcome'}\n`);
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
