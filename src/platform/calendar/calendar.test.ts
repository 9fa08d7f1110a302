import { createIcsFile } from './index.web';

beforeEach(() => {
  Object.assign(globalThis, { crypto: { randomUUID: () => 'u1' } });
});

test('exports an event as an iCalendar file', () => {
  const file = createIcsFile({
    title: 'Plans; and, more',
    startDate: '2026-06-10T08:00:00.000Z',
    endDate: '2026-06-10T09:30:00.000Z',
    notes: 'First\nsecond',
  });
  expect(file.split('\r\n')).toEqual(
    expect.arrayContaining([
      'DTSTART:20260610T080000Z',
      'DTEND:20260610T093000Z',
      'SUMMARY:Plans\\; and\\, more',
      'DESCRIPTION:First\\nsecond',
    ]),
  );
  expect(file).not.toContain('LOCATION');
});

test('exports an all-day event as dates without a time zone', () => {
  const file = createIcsFile({
    title: 'Desk',
    startDate: '2026-06-28T22:00:00.000Z',
    endDate: '2026-06-30T22:00:00.000Z',
    days: { first: { year: 2026, month: 5, day: 29 }, last: { year: 2026, month: 5, day: 30 } },
  });
  expect(file.split('\r\n')).toEqual(
    expect.arrayContaining(['DTSTART;VALUE=DATE:20260629', 'DTEND;VALUE=DATE:20260701']),
  );
});
