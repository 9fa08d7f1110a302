import { BackHandler } from 'react-native';
import type { CoverPage, HoldBackKey, UncoverPage } from './types';

export const holdBackKey: HoldBackKey = () => {
  const { remove } = BackHandler.addEventListener('hardwareBackPress', () => true);
  return remove;
};

/** The close functions of all open overlays. Overlays handle the back key themselves. */
const covers = new Set<() => unknown>();

export const coverPage: CoverPage = (close = () => undefined) => {
  covers.add(close);
  return async () => {
    covers.delete(close);
  };
};

export const uncoverPage: UncoverPage = async () => {
  const closing = [...covers].map((close) => close());
  covers.clear();
  await Promise.all(closing);
};
