import { execFileSync } from 'node:child_process';
import { test } from '@playwright/test';

test('builds the browser app', () => {
  test.setTimeout(600_000);
  execFileSync('tsx', ['scripts/buildWebApp.ts'], { stdio: 'inherit' });
});
