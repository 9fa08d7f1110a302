export interface Selection {
  start: number;
  end: number;
}

export interface TextWithSelection {
  text: string;
  selection: Selection;
}

export function replaceSelection(text: string, { start, end }: Selection, replacement: string): TextWithSelection {
  const cursor = start + replacement.length;
  return { text: text.slice(0, start) + replacement + text.slice(end), selection: { start: cursor, end: cursor } };
}

/** Wraps the selected text, for example in "**". The cursor moves to where the user continues typing. */
export function wrapSelection(text: string, selection: Selection, opening: string, closing: string): TextWithSelection {
  const selected = text.slice(selection.start, selection.end);
  const { text: wrapped, selection: behind } = replaceSelection(text, selection, opening + selected + closing);

  let charactersBack = selected ? 0 : closing.length;
  // A link around selected text still needs its URL, so the cursor goes between the last brackets.
  if (selected && closing.endsWith('()')) charactersBack = 1;
  const cursor = behind.end - charactersBack;
  return { text: wrapped, selection: { start: cursor, end: cursor } };
}

/**
 * Returns the position of a selection after the text has changed. The selection moves along with the text around it,
 * and text that was typed at the cursor ends up before the cursor. If the selected text was replaced, the selection
 * becomes a cursor after the new text.
 */
export function adjustSelectionAfterEdit({ start, end }: Selection, before: string, after: string): Selection {
  const mostInCommon = Math.min(before.length, after.length);
  let behind = 0;
  while (behind < mostInCommon && before.at(-1 - behind) === after.at(-1 - behind)) behind += 1;
  let ahead = 0;
  while (ahead < mostInCommon - behind && before[ahead] === after[ahead]) ahead += 1;

  const growth = after.length - before.length;
  const changeEnd = before.length - behind;
  if (changeEnd <= start) return { start: start + growth, end: end + growth };
  if (ahead >= end) return { start, end };
  return { start: changeEnd + growth, end: changeEnd + growth };
}
