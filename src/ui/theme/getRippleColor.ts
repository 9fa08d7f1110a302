import { getColorWithOpacity } from './getColorWithOpacity';

/** The colour in which something drawn in `color` reacts to touch. */
export const getRippleColor = (color: string) => getColorWithOpacity(color, 0.32);
