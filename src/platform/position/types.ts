/** A place on the earth, in degrees. */
export interface Position {
  latitude: number;
  longitude: number;
}

/**
 * Tells where the device is, after asking the person where that is needed. Gives nothing when they refuse, fails when
 * the place can't be found, and may take as long as either of them.
 */
export type ReadPosition = () => Promise<Position | undefined>;
