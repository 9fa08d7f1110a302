/** Refuses features that come to need each other: what two of them share belongs into `data/` or `ui/`. */
import { readdirSync, readFileSync } from 'node:fs';

/** Each draws something of the other's: rows in a page about somebody, or the frame of a page about something. */
const known = ['community events', 'community payments', 'desks locations', 'invoices payments', 'locations rooms'];

const needs = new Set(
  readdirSync('src/features', { encoding: 'utf8', recursive: true })
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .flatMap((file) => {
      const [feature] = file.split('/');
      const imports = readFileSync(`src/features/${file}`, 'utf8').matchAll(/'@\/features\/(\w+)\//g);
      return Array.from(imports, ([, other]) => `${feature} ${other}`);
    }),
);
const pairs = [...needs].filter((need) => {
  const [feature = '', other = ''] = need.split(' ');
  return feature < other && needs.has(`${other} ${feature}`);
});

const faults = [
  ...pairs.filter((pair) => !known.includes(pair)).map((pair) => `Two features need each other now: ${pair}.`),
  ...known.filter((pair) => !pairs.includes(pair)).map((pair) => `"${pair}" can go from the list in this script.`),
];
for (const fault of faults) console.error(fault);
process.exitCode = faults.length && 1;
