import type { Uses24HourClock } from './types';

/** Browsers can't read the system setting, so use the default of their language. */
const { hourCycle } = new Intl.DateTimeFormat(undefined, { hour: 'numeric' }).resolvedOptions();

export const uses24HourClock: Uses24HourClock = () => hourCycle === 'h23' || hourCycle === 'h24';
