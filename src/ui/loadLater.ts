import { lazy } from 'react';
import { waitToAskAgain } from '@/data/api/connection';
import { MINUTE } from '@/data/helpers/durations';
import { saveStore } from '@/data/store/persistor';
import { explainMissingCode } from '@/platform/appCode';
import { openAppStorePage } from '@/platform/opener';

const FIRST_PAUSE = 5000;

/**
 * A component whose code is loaded when it is first shown. What a browser can't fetch now it fetches once the connection
 * is back. Where the server has a newer version of the app, that one starts, at the same address.
 */
export const loadLater: typeof lazy = (load) => lazy(() => loadCode(load));

async function loadCode<Code>(load: () => Promise<Code>, pause = FIRST_PAUSE): Promise<Code> {
  try {
    return await load();
  } catch (error) {
    const reason = await explainMissingCode(error);
    if (reason === 'broken') throw error;
    if (reason === 'replaced') {
      await saveStore();
      await openAppStorePage();
    }
    await new Promise<void>((resolve) => {
      const stop = waitToAskAgain(() => {
        stop();
        resolve();
      }, pause);
    });
    return loadCode(load, Math.min(2 * pause, MINUTE));
  }
}
