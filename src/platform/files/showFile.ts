import type { File } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

/** The share sheet previews the file and opens it in other apps. */
export const showFile = (file: File) => shareAsync(file.uri, { mimeType: file.type });
