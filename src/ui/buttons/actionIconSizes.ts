/** The glyphs of action icons, of the left icons of rows and of headers. */
export const ACTION_ICON_SIZE_ANDROID = 24;

/** Coloured left icons and custom right icons of rows, and the send button of input bars. */
export const ACTION_ICON_COLORFUL_SIZE_ANDROID = 30;
