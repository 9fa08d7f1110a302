interface CodeBoxesState {
  codeArray: string[];
  /** The box that should get the focus. */
  focusedIndex: number;
}

/**
 * Returns all boxes of a code after the text of one box has changed, or undefined if the text isn't allowed. A
 * character typed into a filled box replaces the old one. A longer text, such as a pasted code, fills the boxes from
 * there on.
 */
export function updateCodeBoxes(
  { codeArray, codeMaxLength, index }: { codeArray: string[]; codeMaxLength: number; index: number },
  text: string,
): CodeBoxesState | undefined {
  if (!/^[A-Za-z0-9]*$/.test(text)) return undefined;
  const before = codeArray[index] ?? '';
  // Unless the old character was selected, it is still part of the text, next to the typed or pasted one.
  const hasBefore = before !== '' && (text.length === 2 || text.length > codeMaxLength - index);
  const added = hasBefore ? text.replace(before, '') : text;

  const boxes = Array.from({ length: codeMaxLength }, (_, box) => codeArray[box] ?? '');
  const letters = [...added].slice(0, codeMaxLength - index);
  boxes.splice(index, Math.max(letters.length, 1), ...(letters.length > 0 ? letters : ['']));
  return { codeArray: boxes, focusedIndex: Math.min(index + letters.length, codeMaxLength - 1) };
}
