/** The widest picture; wider pages are laid out for desks, not phones. */
export const getMediaMobileMaxWidth = () => 735;

/** The widest phone: up to here grids of big cells have one column. */
export const getScreenMobileMaxWidth = () => 440;

/** The widest tile in a grid of small cells. */
export const getButtonSmallMaxWidth = () => 285;
