/** Coordinates in degrees. */
export interface Position {
  latitude: number;
  longitude: number;
}

export interface GeolocationService {
  /** Returns whether the app may read the device's position. Asks the user unless the permission was granted before. */
  requestPositionPermission(): Promise<boolean>;
  /**
   * Calls `onPosition` with the cached position if it is recent, then with the current one. Never asks for permission;
   * throws if it is missing or the position can't be determined.
   */
  readPosition(onPosition: (position: Position) => void): Promise<void>;
}
