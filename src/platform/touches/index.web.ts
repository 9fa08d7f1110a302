import type { GetTouchTop } from './types';

export const getTouchTop: GetTouchTop = ({ nativeEvent }) => {
  const { detail, offsetY } = nativeEvent as unknown as MouseEvent;
  const isFromPointer = detail > 0;
  return isFromPointer ? offsetY : undefined;
};
