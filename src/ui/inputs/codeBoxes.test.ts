import { updateCodeBoxes } from './codeBoxes';

/** Boxes as a text, with "." for an empty one. */
const type = (boxes: string, index: number, text: string) => {
  const codeArray = [...boxes].map((letter) => letter.replace('.', ''));
  const typed = updateCodeBoxes({ codeArray, codeMaxLength: 6, index }, text);
  return typed && `${typed.codeArray.map((letter) => letter || '.').join('')} ${typed.focusedIndex}`;
};

test.each([
  ['a letter leads on to the next box', '......', 0, 'a', 'a..... 1'],
  ['the last box keeps the focus', 'abcde.', 5, '6', 'abcde6 5'],
  ['a box is emptied', 'abcdef', 3, '', 'abc.ef 3'],
  ['a letter replaces the one before it', 'abcdef', 2, 'cx', 'abxdef 3'],
  ['or behind it', 'abcdef', 2, 'xc', 'abxdef 3'],
  ['the same letter again', 'abcdef', 2, 'cc', 'abcdef 3'],
  ['a pasted code fills all boxes', '......', 0, 'K7M2QX', 'K7M2QX 5'],
  ['whatever was in them', 'K.....', 0, 'K7M2QX', 'K7M2QX 5'],
  ['even without being selected', 'a.....', 0, 'aK7M2QX', 'K7M2QX 5'],
  ['a pasted text ends with the boxes', 'ab....', 4, '12345', 'ab..12 5'],
  ['a sign is refused', 'ab....', 2, '-', undefined],
  ['and a space too', 'ab....', 1, 'b ', undefined],
])('%s', (_, boxes, index, text, result) => {
  expect(type(boxes, index, text)).toBe(result);
});
