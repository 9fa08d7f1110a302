interface CodeBoxesState {
  /** The text of each box. */
  codeArray: string[];
  /** The box where typing goes on. */
  focusedIndex: number;
}

/**
 * What becomes of a row of boxes, one for each letter or digit, when the text of one changes; nothing when that takes
 * no such text. A letter that is typed into a filled box replaces the one in it; a longer text fills the boxes from
 * there on.
 */
export function updateCodeBoxes(
  { codeArray, codeMaxLength, index }: { codeArray: string[]; codeMaxLength: number; index: number },
  text: string,
): CodeBoxesState | undefined {
  if (!/^[A-Za-z0-9]*$/.test(text)) return undefined;
  const before = codeArray[index] ?? '';
  // The former letter still stands beside what was typed, or pasted, unless that was selected.
  const hasBefore = before !== '' && (text.length === 2 || text.length > codeMaxLength - index);
  const added = hasBefore ? text.replace(before, '') : text;

  const boxes = Array.from({ length: codeMaxLength }, (_, box) => codeArray[box] ?? '');
  const letters = [...added].slice(0, codeMaxLength - index);
  boxes.splice(index, Math.max(letters.length, 1), ...(letters.length > 0 ? letters : ['']));
  return { codeArray: boxes, focusedIndex: Math.min(index + letters.length, codeMaxLength - 1) };
}
