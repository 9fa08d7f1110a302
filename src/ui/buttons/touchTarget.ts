/** In points, in both directions: fingers miss what is smaller. */
const MIN_TOUCH_TARGET_SIZE = 44;

/** The `hitSlop` of a control: how far around it phones take a touch for one of it. */
export const getHitSlop = (size: number) => Math.max(0, (MIN_TOUCH_TARGET_SIZE - size) / 2);
