import { createIntl } from 'react-intl';
import { formatDuration, formatDurationRounded } from './durations';

const MINUTE = 60_000;

test.each([
  ['en', 90, '1 hour 30 minutes', '2 hours'],
  ['en', -15, '15 minutes', '15 minutes'],
  ['en', 0, '0 minutes', '0 minutes'],
  ['en', 59.8, '1 hour', '1 hour'],
  ['en', 23.7 * 60, '23 hours 42 minutes', '1 day'],
  ['en', 2 * 1440, '48 hours', '2 days'],
  ['ko', 90, '1시간 30분', '2시간'],
  ['ru', 12 * 60, '12 часов', '12 часов'],
  ['kk', 60, '1 сағат', '1 сағат'],
])('formats durations in "%s": %d minutes', (locale, minutes, exact, rounded) => {
  const intl = createIntl({ locale });
  expect(formatDuration(intl, minutes * MINUTE)).toBe(exact);
  expect(formatDurationRounded(intl, minutes * MINUTE)).toBe(rounded);
});
