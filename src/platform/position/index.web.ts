import type { GeolocationService } from './types';

/** Reads the position, because browsers only ask for permission then. */
export const requestPositionPermission: GeolocationService['requestPositionPermission'] = () =>
  new Promise((resolve) => {
    navigator.geolocation.getCurrentPosition(
      // Resolve asynchronously: Chromium ignores a position request that is made inside this callback.
      () => setTimeout(() => resolve(true)),
      ({ code, PERMISSION_DENIED }) => resolve(code !== PERMISSION_DENIED),
    );
  });

export const readPosition: GeolocationService['readPosition'] = (onPosition) =>
  new Promise((resolve, reject) => {
    // Accept the position that `requestPositionPermission` has read, since reading it again can take long.
    navigator.geolocation.getCurrentPosition(({ coords }) => resolve(onPosition(coords)), reject, {
      maximumAge: 60_000,
    });
  });
