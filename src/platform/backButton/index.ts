import { BackHandler } from 'react-native';
import type { BlockBackButton, CloseOverlays, RegisterOverlay } from './types';

export const blockBackButton: BlockBackButton = () => {
  const { remove } = BackHandler.addEventListener('hardwareBackPress', () => true);
  return remove;
};

/** The close functions of all open overlays. Overlays handle the back key themselves. */
const overlayCloseCallbacks = new Set<() => unknown>();

export const registerOverlay: RegisterOverlay = (close = () => undefined) => {
  overlayCloseCallbacks.add(close);
  return async () => {
    overlayCloseCallbacks.delete(close);
  };
};

export const closeOverlays: CloseOverlays = async () => {
  const closing = [...overlayCloseCallbacks].map((close) => close());
  overlayCloseCallbacks.clear();
  await Promise.all(closing);
};
