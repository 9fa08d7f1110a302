/** Calls don't wait, and a device without haptics feels nothing. */
export interface Haptics {
  /** Something that the person asked for has succeeded. */
  playSuccess(): void;
  /** A light tick for a choice. */
  playSelection(): void;
}
