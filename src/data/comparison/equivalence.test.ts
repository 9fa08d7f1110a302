import { isConsistentWith, isEquivalent } from './equivalence';

test.each([
  ['texts with and without a trailing space', 'For the flowers ', 'For the flowers'],
  ['email addresses in different case', 'Nora@Example.com', 'nora@example.com'],
  ['an empty string and undefined', '', undefined],
  ['null and undefined', null, undefined],
  ['a number and the same id as a string', 17, '17'],
  ['the same time with another time zone and precision', '2027-06-16T10:00:00.250Z', '2027-06-16T12:00:00+02:00'],
  ['lists in different order', { tags: ['a', 'b'] }, { tags: ['b', 'a'], note: null }],
])('treats %s as equivalent', (_, sent, kept) => expect(isEquivalent(sent, kept)).toBe(true));

test.each([
  ['different texts', 'For the flowers', 'For the flower'],
  ['texts in different case', 'for Nora', 'for nora'],
  ['a text and undefined', 'For the flowers', undefined],
  ['false and undefined', false, undefined],
  ['0 and undefined', 0, undefined],
  ['different times', '2027-06-16T10:00:00Z', '2027-06-16T10:00:00+02:00'],
  ['lists with different duplicates', ['a', 'a', 'b'], ['a', 'b', 'b']],
  ['a list with an item and an empty list', [{ id: 1 }], []],
])('treats %s as different', (_, sent, kept) => {
  expect(isEquivalent(sent, kept)).toBe(false);
  expect(isEquivalent(kept, sent)).toBe(false);
});

test('matches a response to a request when a field is missing, but not when a text differs', () => {
  expect([
    isConsistentWith(undefined, 'Two lamps'),
    isConsistentWith('Two lamps', 'Two lamps '),
    isConsistentWith('A lamp', 'Two lamps'),
  ]).toEqual([true, true, false]);
});
