import { isDeepEqual } from './deepEqual';

/**
 * The fields in which an edited copy differs from what it was made from. Only they are saved: somebody else may have
 * changed the others meanwhile.
 */
export const getEdits = <Fields extends object>(edited: Fields, original: NoInfer<Partial<Fields>>): Partial<Fields> =>
  Object.fromEntries(
    Object.entries(edited).filter(([name, value]) => !isDeepEqual(value, original[name as keyof Fields])),
  ) as Partial<Fields>;
