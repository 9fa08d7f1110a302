export interface Selection {
  start: number;
  end: number;
}

export interface Edited {
  text: string;
  selection: Selection;
}

export function replaceSelection(text: string, { start, end }: Selection, replacement: string): Edited {
  const cursor = start + replacement.length;
  return { text: text.slice(0, start) + replacement + text.slice(end), selection: { start: cursor, end: cursor } };
}

/** Puts marks around the selected part. The cursor goes where one types on. */
export function wrapSelection(text: string, selection: Selection, opening: string, closing: string): Edited {
  const selected = text.slice(selection.start, selection.end);
  const { text: wrapped, selection: behind } = replaceSelection(text, selection, opening + selected + closing);

  let charactersBack = selected ? 0 : closing.length;
  // A link on a text still lacks its address, which goes into the last brackets.
  if (selected && closing.endsWith('()')) charactersBack = 1;
  const cursor = behind.end - charactersBack;
  return { text: wrapped, selection: { start: cursor, end: cursor } };
}
