import { mergeTexts } from './mergeTexts';

test.each([
  ['what others have added', 'a b', 'A b', 'a b c', 'A b c'],
  ['what both have added in one place', 'a', 'a own', 'a theirs', 'a theirs own'],
  ['both versions of a line', 'a b c', 'a own c', 'a theirs c', 'a theirs own c'],
  ['both versions where changes overlap', 'a b c d', 'a own d', 'a b theirs', 'a own d b theirs'],
  ['a line that others have deleted no more', 'a b c', 'A b c', 'a b', 'A b'],
  ['what others have written, where all was deleted', 'a b', '', 'a b c', 'c'],
  ['both texts, where there was none', '', 'own', 'theirs', 'theirs own'],
])('a text keeps %s', (_, opened, own, others, joined) => {
  const write = (words: string) => words.replaceAll(' ', '\n');
  expect(mergeTexts(write(opened), write(own), write(others))).toBe(write(joined));
});
