/** Whether the device shows times on a 24-hour clock. */
export type IsClock24Hour = () => boolean;
