import type { File } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

/** Opens the share sheet, which has a preview and can open the file in other apps. */
export const showFile = (file: File) => shareAsync(file.uri, { mimeType: file.type });
