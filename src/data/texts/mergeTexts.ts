/** Merges the changes of two users to the same text. If both have changed the same lines, keeps both versions. */
export function mergeTexts(opened: string, own: string, others: string): string {
  const before = getLines(opened);
  const [first, last] = [findLineChange(before, getLines(others)), findLineChange(before, getLines(own))].sort(
    (one, other) => one.start - other.start || one.end - other.end,
  ) as [LineChange, LineChange];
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

/** The changed lines, from the first difference to the last. */
interface LineChange {
  start: number;
  end: number;
  lines: string[];
}

const getLines = (text: string) => (text ? text.split('\n') : []);

function findLineChange(before: string[], after: string[]): LineChange {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) start += 1;
  let same = 0;
  while (same < shorter - start && before.at(-1 - same) === after.at(-1 - same)) same += 1;
  return { start, end: before.length - same, lines: after.slice(start, after.length - same) };
}
