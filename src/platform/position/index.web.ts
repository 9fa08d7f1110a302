import type { ReadPosition } from './types';

export const readPosition: ReadPosition = () =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve(coords),
      (error) => (error.code === error.PERMISSION_DENIED ? resolve(undefined) : reject(error)),
    );
  });
