import type { GestureResponderEvent } from 'react-native';

/** Returns the distance from the top of the pressed view to the touch; undefined for a keyboard or screen reader. */
export type GetTouchOffsetY = (event: GestureResponderEvent) => number | undefined;
