import { createClock } from './clock';

/** Whatever people buy may be put on their invoice. */
export const billed = {
  billRoomBookingEnabled: true,
  billDeskBookingEnabled: true,
  billEventEnabled: true,
  billServiceEnabled: true,
  billCreditsEnabled: true,
};

/** The dates of a plan that somebody has had for some months. */
export function subscribeMonthly() {
  const at = createClock('Europe/Berlin');
  return {
    planPeriod: 'MONTH',
    planTimezoneId: 'Europe/Berlin',
    planDateStart: at(-106),
    planIntervalDateStart: at(-16),
    planIntervalDateEnd: at(14),
    planNextIntervalDateStart: at(14),
  };
}
