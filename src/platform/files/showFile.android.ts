import type { File } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';

const GRANT_READ_URI_PERMISSION = 0x1;
/** Without a task of its own the promise would last until the viewer is closed. */
const NEW_TASK = 0x10000000;

export async function showFile(file: File) {
  await startActivityAsync('android.intent.action.VIEW', {
    data: file.contentUri,
    type: file.type,
    flags: GRANT_READ_URI_PERMISSION | NEW_TASK,
  });
}
