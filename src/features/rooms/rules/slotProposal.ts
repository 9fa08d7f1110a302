/** How long a booking is proposed for a free stretch: as long as usual, or as fits, but never below the minimum. */
export function getBookingInitialDurationMsec({
  bookingInitialDurationMsec,
  bookingMinimumMsec,
  intervalFromMsec,
  intervalToMsec,
}: {
  bookingInitialDurationMsec: number;
  bookingMinimumMsec: number;
  intervalFromMsec: number;
  intervalToMsec: number;
}): number {
  const gap = intervalToMsec - intervalFromMsec;
  return gap >= bookingInitialDurationMsec ? bookingInitialDurationMsec : Math.max(gap, bookingMinimumMsec);
}

/** When a booking is proposed to start, so that it ends within the free stretch and, where that allows, after now. */
export function getBookingStartDateMsec({
  bookingInitialDurationMsec,
  bookingStepMinutes,
  dateSelectedMsec,
  intervalToMsec,
}: {
  bookingInitialDurationMsec: number;
  bookingStepMinutes: number;
  dateSelectedMsec: number;
  intervalToMsec: number;
}): number {
  const latestStart = intervalToMsec - bookingInitialDurationMsec;
  return Math.min(getStartNotPast(dateSelectedMsec, bookingInitialDurationMsec, bookingStepMinutes), latestStart);
}

function getStartNotPast(start: number, duration: number, stepMinutes: number): number {
  const now = Date.now();
  if (start + duration >= now) return start;
  const step = stepMinutes * 60_000;
  const firstEndAfterNow = now - (now % step) + step;
  return firstEndAfterNow - duration;
}
