import { updateCodeBoxes } from './codeBoxes';

/** Types a text into a box, and returns the boxes and the focused index. "." is an empty box. */
const type = (boxes: string, index: number, text: string) => {
  const codeArray = [...boxes].map((letter) => letter.replace('.', ''));
  const typed = updateCodeBoxes({ codeArray, codeMaxLength: 6, index }, text);
  return typed && `${typed.codeArray.map((letter) => letter || '.').join('')} ${typed.focusedIndex}`;
};

test.each([
  ['a character is typed', '......', 0, 'a', 'a..... 1'],
  ['the last character is typed', 'abcde.', 5, '6', 'abcde6 5'],
  ['a character is deleted', 'abcdef', 3, '', 'abc.ef 3'],
  ['a character is typed after the old one', 'abcdef', 2, 'cx', 'abxdef 3'],
  ['a character is typed before the old one', 'abcdef', 2, 'xc', 'abxdef 3'],
  ['the same character is typed again', 'abcdef', 2, 'cc', 'abcdef 3'],
  ['a code is pasted', '......', 0, 'K7M2QX', 'K7M2QX 5'],
  ['a code is pasted over other characters', 'K.....', 0, 'K7M2QX', 'K7M2QX 5'],
  ['a code is pasted next to a character that is not selected', 'a.....', 0, 'aK7M2QX', 'K7M2QX 5'],
  ['a pasted text is longer than the remaining boxes', 'ab....', 4, '12345', 'ab..12 5'],
])('updates the boxes and the focus when %s', (_, boxes, index, text, result) => {
  expect(type(boxes, index, text)).toBe(result);
});

test('rejects punctuation marks and spaces', () => {
  expect(type('ab....', 2, '-')).toBeUndefined();
  expect(type('ab....', 1, 'b ')).toBeUndefined();
});
