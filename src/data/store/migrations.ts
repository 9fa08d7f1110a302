export type StoredState = Record<string, object | undefined>;

/** The version under which the state is stored now. A change of its shape takes the next number and an entry below. */
export const STORED_VERSION = 57;

/** Nothing that was stored before this version can be read. */
const FIRST_READABLE_VERSION = 47;

/** The slices whose stored form changed with a version; what was stored of them before it is dropped. */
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
const conversions: Record<number, { [name: string]: (slice: object) => object }> = {
  57: {
    draftsReducers: ({ texts = [], ...slice }: { texts?: { text: string }[] }) => ({
      ...slice,
      fields: texts.map(({ text: value, ...field }) => ({ ...field, value })),
    }),
  },
};

/** What of a state stored by an earlier version of the app can be taken over; nothing of a later one's. */
export function migrateStoredState(state: StoredState, version: number): StoredState | undefined {
  if (!(version >= FIRST_READABLE_VERSION && version <= STORED_VERSION)) return undefined;
  const kept = { ...state };
  for (const [changedIn, names] of Object.entries(changedSlices))
    if (Number(changedIn) > version) for (const name of names) delete kept[name];
  for (const [changedIn, converters] of Object.entries(conversions))
    if (Number(changedIn) > version)
      for (const [name, convert] of Object.entries(converters)) if (kept[name]) kept[name] = convert(kept[name]);
  return kept;
}
