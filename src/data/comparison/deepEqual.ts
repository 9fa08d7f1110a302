type Fields = Record<string, unknown>;

/** Deep equality of JSON values. Fields with the value `undefined` count as missing, as in JSON. */
export function isDeepEqual(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || one === null || other === null) return false;
  if (Array.isArray(one) || Array.isArray(other))
    return (
      Array.isArray(one) &&
      Array.isArray(other) &&
      one.length === other.length &&
      one.every((element, index) => isDeepEqual(element, other[index]))
    );
  return hasEqualFields(one as Fields, other as Fields);
}

function hasEqualFields(one: Fields, other: Fields): boolean {
  for (const name in one) if (!isDeepEqual(one[name], other[name])) return false;
  for (const name in other) if (one[name] === undefined && other[name] !== undefined) return false;
  return true;
}
