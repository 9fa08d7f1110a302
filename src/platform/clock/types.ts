/** Whether the device uses the 24-hour format. */
export type Uses24HourClock = () => boolean;
