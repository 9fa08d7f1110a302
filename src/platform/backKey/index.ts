import { BackHandler } from 'react-native';
import type { HoldBackKey } from './types';

export const holdBackKey: HoldBackKey = () => {
  const { remove } = BackHandler.addEventListener('hardwareBackPress', () => true);
  return remove;
};
