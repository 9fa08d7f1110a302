/** On each side of a group of cards; half of it with a small margin. */
export const SECTION_GROUP_CARD_PADDING_HORIZONTAL = 16;

/** Plain groups run from edge to edge. */
export const SECTION_GROUP_PADDING_HORIZONTAL = 0;
