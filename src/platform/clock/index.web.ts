import type { IsClock24Hour } from './types';

/** Browsers can't read the system setting, so use the default of their language. */
const { hourCycle } = new Intl.DateTimeFormat(undefined, { hour: 'numeric' }).resolvedOptions();

export const isClock24Hour: IsClock24Hour = () => hourCycle === 'h23' || hourCycle === 'h24';
