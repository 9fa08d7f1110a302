type Id = string | number | null | undefined;

/**
 * Compares ids that may be numbers or strings: membership ids are numbers in some records, and strings in others and in
 * URLs.
 */
export const isSameId = (one: Id, other: Id): boolean => one != null && other != null && String(one) === String(other);
