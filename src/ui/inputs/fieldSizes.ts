/** Padding around a form field. */
export const FIELD_ROW_PADDING = 8;

/** Height of a single-line field, and the margin above it for the label on the outline. */
export const FIELD_HEIGHT = 56;
export const FIELD_MARGIN_TOP = 8;

export const FIELD_PADDING_HORIZONTAL = 16;
export const FIELD_PADDING_VERTICAL = 16;

/** Scale of the small label on the outline, relative to the label inside the field. */
export const LABEL_SCALE = 0.75;
