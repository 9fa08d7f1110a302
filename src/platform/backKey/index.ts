import { BackHandler } from 'react-native';
import type { CloseOnBack, HoldBackKey } from './types';

export const holdBackKey: HoldBackKey = () => {
  const { remove } = BackHandler.addEventListener('hardwareBackPress', () => true);
  return remove;
};

/** What phones open over a page hears of the key itself. */
export const closeOnBack: CloseOnBack = () => () => Promise.resolve();
