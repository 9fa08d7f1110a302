/** Around a field on its page. */
export const FIELD_ROW_PADDING = 8;

/** A field's box of one line, and the room above it into which the label rises. */
export const FIELD_HEIGHT = 56;
export const FIELD_MARGIN_TOP = 8;

export const FIELD_PADDING_HORIZONTAL = 16;
export const FIELD_PADDING_VERTICAL = 16;

/** The label's size above the field, against that in it. */
export const LABEL_SCALE = 0.75;
