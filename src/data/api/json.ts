/** Trims all strings except passwords, because keyboards add a space after autocompleted words. */
export const writeJson = (value: unknown): string =>
  JSON.stringify(value, (name, member) =>
    typeof member === 'string' && !/password$/i.test(name) ? member.trim() : member,
  );

/** Turns null into undefined, so that the app only has to handle one of them, and removes null items from arrays. */
export const readJson = <Value>(text: string): Value => withoutNull(JSON.parse(text));

/** Works in place, because responses can be long. */
function withoutNull<Value>(value: Value): Value {
  if (Array.isArray(value)) {
    for (let index = value.length - 1; index >= 0; index -= 1)
      if (value[index] === null) value.splice(index, 1);
      else withoutNull(value[index]);
  } else if (typeof value === 'object') {
    for (const name in value)
      if (value[name] === null) value[name] = undefined as never;
      else withoutNull(value[name]);
  }
  return value;
}
