type Id = string | number | null | undefined;

/** Ids of memberships are numbers on some records and text on others, and in every address. */
export const isSameId = (one: Id, other: Id): boolean => one != null && other != null && String(one) === String(other);
