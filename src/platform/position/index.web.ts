import type { PositionService } from './types';

/** Browsers ask by themselves, when the position is read for the first time. */
export const requestPositionPermission: PositionService['requestPositionPermission'] = () =>
  new Promise((resolve) => {
    navigator.geolocation.getCurrentPosition(
      // Chromium never answers a question that is asked while it answers another.
      () => setTimeout(() => resolve(true)),
      ({ code, PERMISSION_DENIED }) => resolve(code !== PERMISSION_DENIED),
    );
  });

export const readPosition: PositionService['readPosition'] = (onPosition) =>
  new Promise((resolve, reject) => {
    // What the permission was asked with will do: to look again can take long.
    navigator.geolocation.getCurrentPosition(({ coords }) => resolve(onPosition(coords)), reject, {
      maximumAge: 60_000,
    });
  });
