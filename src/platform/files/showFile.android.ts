import type { File } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';
import { untilAway } from '@/platform/appState';

const GRANT_READ_URI_PERMISSION = 0x1;

/** Some viewers answer before the module listens, which from then on waits and opens no other. */
const STILL_WAITING = 'E_ACTIVITY_ALREADY_STARTED';

/** The answer comes when the viewer is closed, but a refusal at once. */
export async function showFile(file: File) {
  const viewing = startActivityAsync('android.intent.action.VIEW', {
    data: file.contentUri,
    type: file.type,
    flags: GRANT_READ_URI_PERMISSION,
  }).catch((error) => {
    if (error.code !== STILL_WAITING) throw error;
    return shareAsync(file.uri, { mimeType: file.type });
  });
  await Promise.race([viewing, untilAway()]);
}
