import type { GetTouchTop } from './types';

export const getTouchTop: GetTouchTop = ({ nativeEvent }) => nativeEvent.locationY;
