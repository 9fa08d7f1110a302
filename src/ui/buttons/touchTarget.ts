/** In points, in both directions: fingers miss what is smaller. */
const TOUCH_TARGET = 44;

/** The `hitSlop` of a control: how far around it phones take a touch for one of it. */
export const getTouchSlop = (size: number) => Math.max(0, (TOUCH_TARGET - size) / 2);
