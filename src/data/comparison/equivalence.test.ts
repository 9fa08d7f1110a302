import { isConsistentWith, isEquivalent } from './equivalence';

test.each([
  ['a text, without the blank that the keyboard has added', 'For the flowers ', 'For the flowers'],
  ['a mail address, in small letters', 'Nora@Example.com', 'nora@example.com'],
  ['nothing, in three ways', '', undefined],
  ['nothing, in three ways', null, undefined],
  ['an id', 17, '17'],
  ['a moment, in another zone and to the second', '2027-06-16T10:00:00.250Z', '2027-06-16T12:00:00+02:00'],
  ['members in another order', { tags: ['a', 'b'] }, { tags: ['b', 'a'], note: null }],
])('a server may keep %s', (_, sent, kept) => expect(isEquivalent(sent, kept)).toBe(true));

test.each([
  ['a text', 'For the flowers', 'For the flower'],
  ['a capital letter', 'for Nora', 'for nora'],
  ['a text that is gone', 'For the flowers', undefined],
  ['no for nothing', false, undefined],
  ['nought for nothing', 0, undefined],
  ['a moment', '2027-06-16T10:00:00Z', '2027-06-16T10:00:00+02:00'],
  ['how often something is there', ['a', 'a', 'b'], ['a', 'b', 'b']],
  ['one for none', [{ id: 1 }], []],
])('what others have changed counts: %s', (_, sent, kept) => {
  expect(isEquivalent(sent, kept)).toBe(false);
  expect(isEquivalent(kept, sent)).toBe(false);
});

test('what a server doesn’t tell speaks against nothing', () => {
  expect([
    isConsistentWith(undefined, 'Two lamps'),
    isConsistentWith('Two lamps', 'Two lamps '),
    isConsistentWith('A lamp', 'Two lamps'),
  ]).toEqual([true, true, false]);
});
