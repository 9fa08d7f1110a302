import { createIntl } from 'react-intl';
import { getSortedByTitle } from '../comparison/sorting';
import { displayResourceLocation, displaySeatsLabel } from './resources';

test('sorts rooms by title, and rooms with equal titles by creation date, the newest first', () => {
  const rooms = [
    { title: 'garden', createDate: '2023-01-01T00:00:00.000Z' },
    { title: ' Garden ', createDate: '2024-01-01T00:00:00.000Z' },
    { title: 'Éclair' },
    { title: 'Atrium' },
  ];
  expect(getSortedByTitle(rooms).map(({ title }) => title)).toEqual(['Atrium', 'Éclair', ' Garden ', 'garden']);
});

test('formats a resource with its location if the record contains it', () => {
  const organization = { title: 'Harbour', timezoneId: 'UTC' };
  expect(displayResourceLocation({ title: 'Atrium', organization })).toBe('Harbour, Atrium');
  expect(displayResourceLocation({ title: 'Atrium' })).toBe('Atrium');
  expect(displayResourceLocation(undefined)).toBeUndefined();
});

test('formats the number of seats', () => {
  const intl = createIntl({ locale: 'en' });
  expect([1, 3].map((seats) => displaySeatsLabel({ intl, seats }))).toEqual(['1 seat', '3 seats']);

  const messages = { 'seat-one': 'место', 'seats-few': 'места', 'seats-other': 'мест' };
  const russian = createIntl({ locale: 'ru', messages });
  expect([21, 3, 5].map((seats) => displaySeatsLabel({ intl: russian, seats }))).toEqual([
    '21 место',
    '3 места',
    '5 мест',
  ]);
});
