/** A place on the earth, in degrees. */
export interface Position {
  latitude: number;
  longitude: number;
}

export interface PositionService {
  /** Whether the app may know where the device is. Asks the person only if they have not said yes before. */
  requestPositionPermission(): Promise<boolean>;
  /**
   * Tells where the device is: at once if that has just been found out, then again when it is known anew. Never asks;
   * fails when the place can't be found or is kept from the app.
   */
  readPosition(onPosition: (position: Position) => void): Promise<void>;
}
