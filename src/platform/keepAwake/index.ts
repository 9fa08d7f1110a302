import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import type { KeepAwake } from './types';

const TAG = 'app';
const ignore = () => undefined;

export const keepAwake: KeepAwake = () => {
  activateKeepAwakeAsync(TAG).catch(ignore);
  return () => {
    deactivateKeepAwake(TAG).catch(ignore);
  };
};
