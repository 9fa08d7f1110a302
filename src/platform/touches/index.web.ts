import type { GetTouchTop } from './types';

/** Of a key the press has the browser's own event, without another one around it. */
export const getTouchTop: GetTouchTop = (event) => {
  const { detail, offsetY } = (event.nativeEvent ?? event) as unknown as MouseEvent;
  const isFromPointer = detail > 0;
  return isFromPointer ? offsetY : undefined;
};
