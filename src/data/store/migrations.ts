export type StoredState = Record<string, object | undefined>;

/** Version of the stored state. When its structure changes, increase the version and add an entry below. */
export const STORED_VERSION = 57;

/** States of earlier versions are discarded. */
const FIRST_READABLE_VERSION = 47;

/** Slices whose structure has changed in a version. If an earlier version has stored them, they are discarded. */
export const changedSlices: Record<number, string[]> = {
  48: ['widgetsReducers'],
  49: ['companiesReducers'],
  50: ['roomsReducers'],
  51: ['eventsReducers'],
  52: ['organizationsReducers'],
  53: ['ticketsReducers'],
  54: ['supportReducers'],
  55: ['activitiesReducers'],
  56: ['roomBookingsReducers'],
};

/** Converts slices that contain data which only the device has. */
const sliceMigrations: Record<number, { [name: string]: (slice: object) => object }> = {
  57: {
    draftsReducers: ({ texts = [], ...slice }: { texts?: { text: string }[] }) => ({
      ...slice,
      fields: texts.map(({ text: value, ...field }) => ({ ...field, value })),
    }),
  },
};

/**
 * Returns the part of a stored state that is still readable. Returns undefined for states of very old and of newer
 * versions.
 */
export function migrateStoredState(state: StoredState, version: number): StoredState | undefined {
  if (!(version >= FIRST_READABLE_VERSION && version <= STORED_VERSION)) return undefined;
  const kept = { ...state };
  for (const [changedIn, names] of Object.entries(changedSlices))
    if (Number(changedIn) > version) for (const name of names) delete kept[name];
  for (const [changedIn, converters] of Object.entries(sliceMigrations))
    if (Number(changedIn) > version)
      for (const [name, convert] of Object.entries(converters)) if (kept[name]) kept[name] = convert(kept[name]);
  return kept;
}
