/** Checks everything that must hold before a change lands; `--quick` leaves out what takes longer. */
import { spawn } from 'node:child_process';
import { getChromium } from './chromium';

interface Step {
  title: string;
  command: string;
}

const quickSteps: Step[] = [
  { title: 'Format and lint', command: 'biome check --error-on-warnings' },
  { title: 'Types', command: 'tsc --noEmit' },
  { title: 'English texts', command: 'npm run messages -- --check' },
  { title: 'Stored state', command: 'npm run stored-state -- --check' },
];
const unitTests: Step = { title: 'Unit tests', command: 'jest' };

/** The steps of one stage run side by side. */
const stages: Step[][] = process.argv.includes('--quick')
  ? [[...quickSteps, { ...unitTests, command: 'jest --onlyChanged' }]]
  : [
      quickSteps,
      [
        unitTests,
        { title: 'Browser app', command: 'tsx scripts/buildWebApp.ts' },
        { title: 'Android and iOS apps', command: 'expo export -p android -p ios --output-dir build/phones' },
        { title: 'Native projects', command: 'tsx scripts/generateNativeProjects.ts' },
      ],
      [{ title: 'Journeys in the browser', command: 'playwright test --config e2e' }],
    ];

const running = new AbortController();
const counts = { passed: 0, failed: 0 };

/** Jest closes with "Tests: 1 failed, 8 passed, 9 total", Playwright with a line for each outcome. */
function countTests(output: string, outcome: 'passed' | 'failed'): number {
  const lines = [...output.matchAll(new RegExp(`^(?:Tests:.*?| +)(\\d+) ${outcome}\\b`, 'gm'))];
  return Number(lines.at(-1)?.[1] ?? 0);
}

function run({ title, command }: Step): Promise<void> {
  const startTime = Date.now();
  return new Promise((resolve, reject) => {
    const child = spawn(command, { shell: true, signal: running.signal, stdio: ['ignore', 'pipe', 'pipe'] });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => (output += text));
    child.on('error', reject);
    child.on('close', (code) => {
      if (running.signal.aborted) return;
      counts.passed += countTests(output, 'passed');
      counts.failed += countTests(output, 'failed');
      const heading = `${code === 0 ? '✔' : '✖'} ${title} (${((Date.now() - startTime) / 1000).toFixed(1)} s)`;
      console.log(code === 0 ? heading : `\n${heading}\n\n${output}`);
      if (code === 0) resolve();
      else reject(new Error(`${title} failed.`));
    });
  });
}

async function runStages() {
  if (!process.argv.includes('--quick')) getChromium();
  for (const stage of stages) await Promise.all(stage.map(run));
}

runStages()
  .catch((error: Error) => {
    running.abort();
    process.exitCode = 1;
    counts.failed ||= 1;
    console.log(error.message);
  })
  .finally(() => console.log(`${counts.passed} passed, ${counts.failed} failed`));
