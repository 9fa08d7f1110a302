import { writeCalendarFile } from './index.web';

test('an event becomes a file that calendars read', () => {
  Object.assign(globalThis, { crypto: { randomUUID: () => 'u1' } });
  const file = writeCalendarFile({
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
