/** Checks everything that must hold before a change lands; `--quick` leaves out what takes longer. */
import { type ChildProcess, spawn, spawnSync } from 'node:child_process';
import { getChromium } from './chromium';
import './ownExpo';

interface Step {
  title: string;
  command: string;
  /** What puts right most of what it finds. */
  mend?: string;
}

const quickSteps: Step[] = [
  { title: 'Format and lint', command: 'biome check --error-on-warnings', mend: 'npx biome check --write' },
  { title: 'Types', command: 'tsc --noEmit' },
  { title: 'Dead files and exports', command: 'knip --no-progress' },
  { title: 'Features that need each other', command: 'tsx scripts/features.ts' },
  { title: 'English texts', command: 'npm run messages -- --check' },
  { title: 'Stored state', command: 'npm run stored-state -- --check' },
  // The unit tests also run code that only phones have.
  { title: 'The server starts', command: `tsx --eval "import './server/startServer'"` },
];
const unitTests: Step = { title: 'Unit tests', command: 'jest' };

/** What others have already. Whatever differs from it is a change, whether it was committed or not. */
const findLanded = () =>
  ['origin/HEAD', 'main'].find((name) => spawnSync('git', ['merge-base', name, 'HEAD']).status === 0) ?? 'HEAD';

/** The steps of one stage run side by side. */
const stages: Step[][] = process.argv.includes('--quick')
  ? [[...quickSteps, { ...unitTests, command: `MISSING_TRANSLATIONS=allowed jest --changedSince ${findLanded()}` }]]
  : [
      quickSteps,
      [
        unitTests,
        { title: 'Browser app', command: 'tsx scripts/buildWebApp.ts' },
        {
          title: 'Apps for the phones of the journeys',
          command: 'playwright test --config e2e --project "android app" --project "ios app"',
        },
        { title: 'Native projects', command: 'tsx scripts/generateNativeProjects.ts' },
      ],
      [
        { title: 'Journeys in the browser and on phones', command: 'playwright test --config e2e' },
        // Nobody else would notice before the day when they are needed.
        { title: 'Measurements still run', command: 'tsx bench/index.ts --rehearse' },
      ],
    ];

const running = new Set<ChildProcess>();
const counts = { passed: 0, failed: 0 };

/** Jest closes with "Tests: 1 failed, 8 passed, 9 total", Playwright with a line for each outcome. */
function countTests(output: string, outcome: 'passed' | 'failed'): number {
  const lines = [...output.matchAll(new RegExp(`^(?:Tests:.*?| +)(\\d+) ${outcome}\\b`, 'gm'))];
  return Number(lines.at(-1)?.[1] ?? 0);
}

/** Ends a step with all that it has started. */
function end(child: ChildProcess) {
  running.delete(child);
  try {
    process.kill(-(child.pid ?? 0));
  } catch {
    // Nothing is left of it.
  }
}

/** Runs a step to its end, and tells whether all was well. */
function run({ title, command, mend }: Step): Promise<boolean> {
  const startTime = Date.now();
  return new Promise((resolve, reject) => {
    // A group of its own, so that the workers and browsers of a step can be ended with it.
    const child = spawn(command, { shell: true, detached: true, stdio: ['ignore', 'pipe', 'pipe'] });
    running.add(child);
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => (output += text));
    child.on('error', reject);
    child.on('exit', () => end(child));
    child.on('close', (code) => {
      const failed = countTests(output, 'failed');
      counts.passed += countTests(output, 'passed');
      counts.failed += code === 0 ? failed : Math.max(failed, 1);
      // Jest finds no tests if nothing has changed.
      const [notice] = /^(No tests found|Warning:).*/m.exec(output) ?? [];
      const mark = code === 0 ? (notice ? '–' : '✔') : '✖';
      const heading = `${mark} ${title} (${((Date.now() - startTime) / 1000).toFixed(1)} s)`;
      const advice = mend ? `Mend it with: ${mend}\n` : '';
      console.log(code === 0 ? `${heading} ${notice ?? ''}`.trimEnd() : `\n${heading}\n\n${output}${advice}`);
      resolve(code === 0);
    });
  });
}

/** Every step of a stage runs, whatever becomes of the others; the next stage needs them all. */
async function runStages() {
  if (!process.argv.includes('--quick')) getChromium();
  for (const stage of stages) if ((await Promise.all(stage.map(run))).includes(false)) return;
}

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => process.exit(1));
process.on('exit', () => running.forEach(end));

runStages()
  .catch((error: Error) => {
    counts.failed += 1;
    console.log(error.message);
  })
  .finally(() => {
    process.exitCode = counts.failed && 1;
    const hasTested = counts.passed + counts.failed > 0;
    console.log(hasTested ? `${counts.passed} passed, ${counts.failed} failed` : 'All checks passed, but no test ran.');
  });
