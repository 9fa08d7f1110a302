import { execFileSync } from 'node:child_process';
import { test } from '@playwright/test';

test('the app is built', () => {
  test.setTimeout(600_000);
  execFileSync('tsx', ['scripts/buildWebApp.ts'], { stdio: 'inherit' });
});
