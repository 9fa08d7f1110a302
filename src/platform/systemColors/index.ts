import { Platform, PlatformColor } from 'react-native';
import type { GetSystemColor } from './types';

export const getSystemColor: GetSystemColor = (name) =>
  Platform.OS === 'ios' ? (PlatformColor(name) as unknown as string) : undefined;
