import { setStringAsync } from 'expo-clipboard';
import type { CopyToClipboard } from './types';

export const copyToClipboard: CopyToClipboard = (text) => setStringAsync(text).catch(() => false);
