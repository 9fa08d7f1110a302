/**
 * What two people have made of one text, as a text that keeps both: their changes, each in its place, and both versions
 * of the lines that both have changed.
 */
export function joinTexts(opened: string, own: string, others: string): string {
  const before = getLines(opened);
  const [first, last] = [findChange(before, getLines(others)), findChange(before, getLines(own))].sort(
    (one, other) => one.start - other.start || one.end - other.end,
  ) as [Change, Change];
  const end = Math.max(first.end, last.end);
  const changed =
    first.end <= last.start
      ? [...first.lines, ...before.slice(first.end, last.start), ...last.lines]
      : [first, last].flatMap((change) => [
          ...before.slice(first.start, change.start),
          ...change.lines,
          ...before.slice(change.end, end),
        ]);
  return [...before.slice(0, first.start), ...changed, ...before.slice(end)].join('\n');
}

/** The lines that took the place of others, from the first to the last that is different. */
interface Change {
  start: number;
  end: number;
  lines: string[];
}

const getLines = (text: string) => (text ? text.split('\n') : []);

function findChange(before: string[], after: string[]): Change {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) start += 1;
  let same = 0;
  while (same < shorter - start && before.at(-1 - same) === after.at(-1 - same)) same += 1;
  return { start, end: before.length - same, lines: after.slice(start, after.length - same) };
}
