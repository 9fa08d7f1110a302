import type { GetTouchOffsetY } from './types';

export const getTouchOffsetY: GetTouchOffsetY = ({ nativeEvent }) => nativeEvent.locationY;
