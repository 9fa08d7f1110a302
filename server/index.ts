import { parseArgs } from 'node:util';
import { createSampleData } from './data/sampleData';
import { ownOrigin } from './ownOrigin';
import { startServer } from './startServer';

async function main() {
  const { values } = parseArgs({ options: { port: { type: 'string', default: '4000' } } });
  const data = createSampleData();
  const { address } = await startServer({ port: Number(values.port), data });
  data.onMail = ({ to, subject, link }) =>
    console.log(`Mail to ${to}: ${subject}${link ? `\n  ${link.replace(ownOrigin, address)}` : ''}`);
  console.log(`The server is at ${address}, its mails at ${address}/outbox`);
}

main().catch((error) => {
  console.error(error.message);
  process.exit(1);
});
