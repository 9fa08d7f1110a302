/** Whether the device uses the 24-hour format. */
export type IsClock24Hour = () => boolean;
