/** Opens the system's share sheet with one message; does not wait for it and never fails. */
export type ShareText = (message: string) => void;
