/** Runs all checks for `npm test`. With `--quick`, runs the fast ones for `npm run check`. */
import { type ChildProcess, spawn, spawnSync } from 'node:child_process';
import { platforms } from '../phoneSimulator/platforms';
import { getChromium } from './chromium';
import './ownExpo';

interface Step {
  title: string;
  command: string;
  /** Command that fixes most problems. */
  fix?: string;
}

const quickSteps: Step[] = [
  { title: 'Format and lint', command: 'biome check --error-on-warnings', fix: 'npx biome check --write' },
  { title: 'Types', command: 'tsc --noEmit' },
  { title: 'Unused files and exports', command: 'knip --no-progress' },
  { title: 'Import cycles between features', command: 'tsx scripts/features.ts' },
  { title: 'English texts', command: 'npm run messages -- --check' },
  { title: 'Stored state', command: 'npm run stored-state -- --check' },
  // Starts the server without Jest, which would hide imports of native-only code.
  { title: 'Mock server starts', command: `tsx --eval "import './server/startServer'"` },
];
const unitTests: Step = { title: 'Unit tests', command: 'jest' };

/** Returns the base branch. Unit tests for all differences from it are run, committed or not. */
const findMainCommit = () =>
  ['origin/HEAD', 'main'].find((name) => spawnSync('git', ['merge-base', name, 'HEAD']).status === 0) ?? 'HEAD';

const phoneProjectOptions = platforms.map((system) => `--project "${system} app"`);
const buildPhoneApps =
  phoneProjectOptions.length > 0 && `playwright test --config e2e ${phoneProjectOptions.join(' ')}`;

/** The steps of a stage run in parallel. */
const stages: Step[][] = process.argv.includes('--quick')
  ? [[...quickSteps, { ...unitTests, command: `MISSING_TRANSLATIONS=allowed jest --changedSince ${findMainCommit()}` }]]
  : [
      quickSteps,
      [
        unitTests,
        { title: 'Browser app', command: 'tsx scripts/buildWebApp.ts' },
        ...(buildPhoneApps ? [{ title: 'Apps for the phone simulator', command: buildPhoneApps }] : []),
        { title: 'Native projects', command: 'tsx scripts/generateNativeProjects.ts' },
      ],
      [
        { title: 'End-to-end tests', command: 'playwright test --config e2e' },
        // Benchmarks run rarely, so test here that they still work.
        { title: 'Benchmarks still run', command: 'tsx bench/index.ts --rehearse' },
      ],
    ];

const running = new Set<ChildProcess>();
const counts = { passed: 0, failed: 0 };
const failedSteps: string[] = [];

/** Parses the summary of Jest ("Tests: 1 failed, 8 passed, 9 total") or Playwright (one line per outcome). */
function countTests(output: string, outcome: 'passed' | 'failed'): number {
  const lines = [...output.matchAll(new RegExp(`^(?:Tests:.*?| +)(\\d+) ${outcome}\\b`, 'gm'))];
  return Number(lines.at(-1)?.[1] ?? 0);
}

/** Kills a step with all its child processes. */
function killStep(child: ChildProcess) {
  running.delete(child);
  try {
    process.kill(-(child.pid ?? 0));
  } catch {
    // All processes have ended already.
  }
}

/** Runs a step. Returns whether it has succeeded. */
function runStep({ title, command, fix }: Step): Promise<boolean> {
  const startTime = Date.now();
  return new Promise((resolve, reject) => {
    // In its own process group, so that its workers and browsers can be killed with it.
    const child = spawn(command, { shell: true, detached: true, stdio: ['ignore', 'pipe', 'pipe'] });
    running.add(child);
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => (output += text));
    child.on('error', reject);
    child.on('exit', () => killStep(child));
    child.on('close', (code) => {
      const failed = countTests(output, 'failed');
      counts.passed += countTests(output, 'passed');
      counts.failed += code === 0 ? failed : Math.max(failed, 1);
      // Jest finds no tests if nothing has changed.
      const [notice] = /^(No tests found|Warning:).*/m.exec(output) ?? [];
      const mark = code === 0 ? (notice ? '–' : '✔') : '✖';
      const heading = `${mark} ${title} (${((Date.now() - startTime) / 1000).toFixed(1)} s)`;
      const advice = fix ? `Fix most problems with: ${fix}\n` : '';
      console.log(code === 0 ? `${heading} ${notice ?? ''}`.trimEnd() : `\n${heading}\n\n${output}${advice}`);
      if (code !== 0) failedSteps.push(title);
      resolve(code === 0);
    });
  });
}

/** Finishes all steps of a stage even if one fails, but then skips the next stage. */
async function runStages() {
  if (!process.argv.includes('--quick')) getChromium();
  for (const stage of stages) if ((await Promise.all(stage.map(runStep))).includes(false)) return;
}

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => process.exit(1));
process.on('exit', () => running.forEach(killStep));

runStages()
  .catch((error: Error) => {
    counts.failed += 1;
    console.log(error.message);
  })
  .finally(() => {
    process.exitCode = counts.failed && 1;
    // The output of one failed step can be long enough to hide the others.
    if (failedSteps.length > 0) console.log(`Failed: ${failedSteps.join(', ')}`);
    const hasTested = counts.passed + counts.failed > 0;
    console.log(hasTested ? `${counts.passed} passed, ${counts.failed} failed` : 'All checks passed, but no test ran.');
  });
