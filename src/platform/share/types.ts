/** Opens the system's share sheet with a text. Never throws. */
export type ShareText = (message: string) => void;
