/** Minimum width and height of touch targets, in points. */
const MIN_TOUCH_TARGET_SIZE = 44;

/** Returns the `hitSlop` that enlarges a control's touch target to the minimum size. */
export const getHitSlop = (size: number) => Math.max(0, (MIN_TOUCH_TARGET_SIZE - size) / 2);
