/** The large photo at the head of a profile or a form. */
export const getPhotoDiameter = () => 120;
