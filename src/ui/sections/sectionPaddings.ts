/** Horizontal padding of sections with a card. With `isMarginHorizontalSmall` they have half of it. */
export const SECTION_GROUP_CARD_PADDING_HORIZONTAL = 16;

/** Sections without a card have the full width of the page. */
export const SECTION_GROUP_PADDING_HORIZONTAL = 0;
