/** Size of the icons in icon buttons, in headers and on the left of rows. */
export const ACTION_ICON_SIZE_ANDROID = 24;

/** Size of coloured icons on the left of rows, of custom icons on their right, and of the send icon in input bars. */
export const ACTION_ICON_COLORFUL_SIZE_ANDROID = 30;
