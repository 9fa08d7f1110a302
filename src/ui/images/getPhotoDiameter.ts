/** Diameter of the large photo at the top of a profile or form. */
export const getPhotoDiameter = () => 120;
