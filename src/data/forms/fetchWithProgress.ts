import { SilentError } from '@/data/api/silentError';
import { showProgress } from '@/platform/dialogs';

/**
 * Waits for data that a question depends on. Blocks the page meanwhile, because otherwise the question could appear on
 * another one. Throws a `SilentError` if the user leaves.
 */
export async function fetchWithProgress<Latest extends object>(reading: Promise<Latest>): Promise<Latest> {
  const latest = await showProgress(reading);
  if (!latest) throw new SilentError();
  return latest;
}
