/** Maximum width of images. Wider pages have a layout for desktops. */
export const getMediaMobileMaxWidth = () => 735;

/** Maximum width of phones. Up to this width, grids with large cells have one column. */
export const getScreenMobileMaxWidth = () => 440;

/** Maximum width of a tile in a grid with small cells. */
export const getButtonSmallMaxWidth = () => 285;
