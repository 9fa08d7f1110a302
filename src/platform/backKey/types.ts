/** Takes every press of the system's back key, until the function that it returns is called. */
export type HoldBackKey = () => () => void;
