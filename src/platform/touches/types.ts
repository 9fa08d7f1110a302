import type { GestureResponderEvent } from 'react-native';

/** How far below the upper edge of the pressed view it was touched; nothing when a keyboard or screen reader pressed it. */
export type GetTouchTop = (event: GestureResponderEvent) => number | undefined;
