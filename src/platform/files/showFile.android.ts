import type { File } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';
import { waitUntilInactive } from '@/platform/appState';

const GRANT_READ_URI_PERMISSION = 0x1;

/**
 * Error code of `expo-intent-launcher` while it waits for an earlier activity. Some viewers return their result too
 * early, and the module then waits forever.
 */
const ALREADY_STARTED_ERROR = 'E_ACTIVITY_ALREADY_STARTED';

/**
 * Opens the file in a viewer. The promise of the activity resolves when the viewer closes, but rejects at once if there
 * is none.
 */
export async function showFile(file: File) {
  const viewing = startActivityAsync('android.intent.action.VIEW', {
    data: file.contentUri,
    type: file.type,
    flags: GRANT_READ_URI_PERMISSION,
  }).catch((error) => {
    if (error.code !== ALREADY_STARTED_ERROR) throw error;
    return shareAsync(file.uri, { mimeType: file.type });
  });
  await Promise.race([viewing, waitUntilInactive()]);
}
