import { mergeTexts } from './mergeTexts';

test.each([
  ['the changes of both users', 'a b', 'A b', 'a b c', 'A b c'],
  ['both additions at the same place', 'a', 'a own', 'a theirs', 'a theirs own'],
  ['both versions of a line', 'a b c', 'a own c', 'a theirs c', 'a theirs own c'],
  ['both versions of overlapping changes', 'a b c d', 'a own d', 'a b theirs', 'a own d b theirs'],
  ['no line that the other user has deleted', 'a b c', 'A b c', 'a b', 'A b'],
  ['an addition to a text that the user has deleted', 'a b', '', 'a b c', 'c'],
  ['both texts if there was none before', '', 'own', 'theirs', 'theirs own'],
])('merging the texts of two users keeps %s', (_, opened, own, others, joined) => {
  const write = (words: string) => words.replaceAll(' ', '\n');
  expect(mergeTexts(write(opened), write(own), write(others))).toBe(write(joined));
});
