import type { Area } from '../api';

/** The signed-in person's own record. */
export const settings: Area = ({ get }) => {
  get('/settings/v1.0', ({ viewer }) => viewer);
};
