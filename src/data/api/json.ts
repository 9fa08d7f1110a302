/** Trims all strings except passwords, because keyboards add a space after autocompleted words. */
export const stringifyTrimmed = (value: unknown): string =>
  JSON.stringify(value, (name, value) =>
    typeof value === 'string' && !/password$/i.test(name) ? value.trim() : value,
  );

/** Turns null into undefined, so that the app only has to handle one of them, and removes null items from arrays. */
export const parseJsonWithoutNulls = <Value>(text: string): Value => replaceNulls(JSON.parse(text));

/** Works in place, because responses can be long. */
function replaceNulls<Value>(value: Value): Value {
  if (Array.isArray(value)) {
    for (let index = value.length - 1; index >= 0; index -= 1)
      if (value[index] === null) value.splice(index, 1);
      else replaceNulls(value[index]);
  } else if (typeof value === 'object') {
    for (const name in value)
      if (value[name] === null) value[name] = undefined as never;
      else replaceNulls(value[name]);
  }
  return value;
}
