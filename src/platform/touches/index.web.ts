import type { GetTouchOffsetY } from './types';

/** For a key press, React Native for Web passes the DOM event itself, which has no `nativeEvent`. */
export const getTouchOffsetY: GetTouchOffsetY = (event) => {
  const { detail, offsetY } = (event.nativeEvent ?? event) as unknown as MouseEvent;
  const isFromPointer = detail > 0;
  return isFromPointer ? offsetY : undefined;
};
