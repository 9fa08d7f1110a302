/** Reports pairs of features that import each other: move their shared code to `data/` or `ui/`. */
import { readdirSync, readFileSync } from 'node:fs';

/** Allowed pairs: each renders a component of the other. */
const allowedImportCycles = ['community events', 'community payments', 'invoices payments'];

const dependencies = new Set(
  readdirSync('src/features', { encoding: 'utf8', recursive: true })
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .flatMap((file) => {
      const [feature] = file.split('/');
      const imports = readFileSync(`src/features/${file}`, 'utf8').matchAll(/'@\/features\/(\w+)\//g);
      return Array.from(imports, ([, other]) => `${feature} ${other}`);
    }),
);
const cycles = [...dependencies].filter((need) => {
  const [feature = '', other = ''] = need.split(' ');
  return feature < other && dependencies.has(`${other} ${feature}`);
});

const problems = [
  ...cycles
    .filter((pair) => !allowedImportCycles.includes(pair))
    .map((pair) => `These features import each other: ${pair}. Move shared code to src/data or src/ui.`),
  ...allowedImportCycles
    .filter((pair) => !cycles.includes(pair))
    .map((pair) => `"${pair}" can be removed from the list in scripts/features.ts.`),
];
for (const fault of problems) console.error(fault);
process.exitCode = problems.length && 1;
