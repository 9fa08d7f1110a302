import { getBackgroundColor, getFirstLetterToUpper } from './initials';

test.each([
  ['', '#EE675C', ''],
  ['anna', '#4ECDE6', 'A'],
  ['!bob', '#5BB974', 'B'],
  ['(Anna)', '#AF5CF7', 'A'],
  ['“Anna”', '#EE675C', 'A'],
  ['👋 Anna', '#4ECDE6', '👋'],
  ['Жанна', '#FF63B8', 'Ж'],
])('the placeholder for the name %j has the colour %s and the letter %j', (label, color, initial) => {
  expect(getBackgroundColor({ label }).styleBackgroundColor).toBe(color);
  expect(getFirstLetterToUpper(label)).toBe(initial);
});
