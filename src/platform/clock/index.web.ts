import type { IsClock24Hour } from './types';

/** Browsers don't tell the system's setting; the clock of its language comes closest. */
const { hourCycle } = new Intl.DateTimeFormat(undefined, { hour: 'numeric' }).resolvedOptions();

export const isClock24Hour: IsClock24Hour = () => hourCycle === 'h23' || hourCycle === 'h24';
