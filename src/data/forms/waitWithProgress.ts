import { SilentError } from '@/data/api/silentError';
import { showProgress } from '@/platform/dialogs';

/**
 * Fetches data for a question to the user. Blocks the page in the meantime, because otherwise the question could appear
 * on another page. Throws a `SilentError` if the user leaves.
 */
export async function waitWithProgress<Latest extends object>(reading: Promise<Latest>): Promise<Latest> {
  const latest = await showProgress(reading);
  if (!latest) throw new SilentError();
  return latest;
}
