import { updateCodeBoxes } from './codeBoxes';

/** Types a text into a box, and returns the boxes and the focused index. "." is an empty box. */
const type = (boxes: string, index: number, text: string) => {
  const codeArray = [...boxes].map((letter) => letter.replace('.', ''));
  const typed = updateCodeBoxes({ codeArray, codeMaxLength: 6, index }, text);
  return typed && `${typed.codeArray.map((letter) => letter || '.').join('')} ${typed.focusedIndex}`;
};

test.each([
  ['a typed character moves the focus to the next box', '......', 0, 'a', 'a..... 1'],
  ['the last box keeps the focus', 'abcde.', 5, '6', 'abcde6 5'],
  ['deleting a character empties its box', 'abcdef', 3, '', 'abc.ef 3'],
  ['a character typed after the old one replaces it', 'abcdef', 2, 'cx', 'abxdef 3'],
  ['a character typed before the old one replaces it', 'abcdef', 2, 'xc', 'abxdef 3'],
  ['typing the same character again keeps it', 'abcdef', 2, 'cc', 'abcdef 3'],
  ['a pasted code fills all boxes', '......', 0, 'K7M2QX', 'K7M2QX 5'],
  ['a pasted code replaces the existing characters', 'K.....', 0, 'K7M2QX', 'K7M2QX 5'],
  ['a pasted code replaces a character that was not selected', 'a.....', 0, 'aK7M2QX', 'K7M2QX 5'],
  ['a pasted text is cut off after the last box', 'ab....', 4, '12345', 'ab..12 5'],
  ['a punctuation mark is rejected', 'ab....', 2, '-', undefined],
  ['a space is rejected', 'ab....', 1, 'b ', undefined],
])('%s', (_, boxes, index, text, result) => {
  expect(type(boxes, index, text)).toBe(result);
});
