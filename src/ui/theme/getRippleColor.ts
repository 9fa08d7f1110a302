import { getColorWithOpacity } from './getColorWithOpacity';

/** Returns the ripple colour for a control whose content has the given colour. */
export const getRippleColor = (color: string) => getColorWithOpacity(color, 0.32);
