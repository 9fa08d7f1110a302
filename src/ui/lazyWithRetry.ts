import { lazy } from 'react';
import { scheduleRetry } from '@/data/api/connection';
import { MINUTE } from '@/data/dates/durations';
import { flushStore } from '@/data/store/persistor';
import { classifyChunkLoadError } from '@/platform/codeLoading';
import { openAppUpdate } from '@/platform/opener';

const FIRST_RETRY_DELAY = 5000;

/**
 * Like React's `lazy`, but retries if the code can't be loaded, for example without a connection. If the server has a
 * newer build of the browser app, reloads the page.
 */
export const lazyWithRetry: typeof lazy = (load) => lazy(() => importWithRetry(load));

async function importWithRetry<Code>(load: () => Promise<Code>, pause = FIRST_RETRY_DELAY): Promise<Code> {
  try {
    return await load();
  } catch (error) {
    const reason = await classifyChunkLoadError(error);
    if (reason === 'broken') throw error;
    if (reason === 'replaced') {
      await flushStore();
      await openAppUpdate();
    }
    await new Promise<void>((resolve) => {
      const stop = scheduleRetry(() => {
        stop();
        resolve();
      }, pause);
    });
    return importWithRetry(load, Math.min(2 * pause, MINUTE));
  }
}
