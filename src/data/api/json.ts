/**
 * As it is sent, with texts as servers keep them: keyboards add a blank to each word that they complete. Only to passwords
 * one may belong.
 */
export const writeJson = (value: unknown): string =>
  JSON.stringify(value, (name, member) =>
    typeof member === 'string' && !/password$/i.test(name) ? member.trim() : member,
  );

/**
 * The app knows one kind of nothing: a member that the server sends as null reads like one that it leaves out, and lists
 * hold no gaps.
 */
export const readJson = <Value>(text: string): Value => withoutNull(JSON.parse(text));

/** Answers can be long, so they are changed where they are. */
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
