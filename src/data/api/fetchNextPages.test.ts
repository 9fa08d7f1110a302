import type { DeskBooking } from '@/data/records/deskBooking';
import { DESK_BOOKING_DELETE, FETCH_DESK_BOOKINGS_GET_SUCCESS } from '@/data/store/actions/deskBookings';
import { type AppStore, createStore } from '@/data/store/createStore';
import { createApiThunk } from './createApiThunk';
import { createPageFetcher, fetchEntriesSince } from './createPageFetcher';
import { get } from './requests';

/** Ids of the records on the server, which returns pages of five by offset. */
let ids: number[];
let asked: string[];
/** Runs before a page is returned, and can change it. */
let betweenPages: (response: { searchQueryNext?: string }) => void;

const stretch = { organizationRef: 'o1', startDate: '2027-06-16T00:00:00Z', endDate: '2027-06-17T00:00:00Z' };
const getRecord = (id: number) => ({ ...stretch, id: String(id), date: new Date(id * 60_000).toISOString() });

beforeEach(() => {
  ids = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12];
  asked = [];
  betweenPages = () => undefined;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url) => {
    const [, query = ''] = String(url).split('?');
    asked.push(query);
    // Fail instead of fetching pages forever, which would hang the test.
    if (asked.length > 9) throw new Error('The reading has no end');
    const end = (Number(new URLSearchParams(query).get('offset')) || 0) + 5;
    const response = {
      deskBookings: ids.slice(end - 5, end).map(getRecord),
      searchQueryNext: end < ids.length ? `offset=${end}` : '',
    };
    betweenPages(response);
    return new Response(JSON.stringify(response));
  });
});

const fetchDay = createApiThunk({
  request: () => get('/desk_bookings/v1.1', stretch),
  success: FETCH_DESK_BOOKINGS_GET_SUCCESS,
  meta: () => stretch,
});

test.each<[string, (response: { searchQueryNext?: string }, store: AppStore) => void, number[]]>([
  ['the list stays the same', () => undefined, [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12]],
  ['a record is added at the start', () => ids.unshift(0), [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12]],
  [
    'a record of the first page is cancelled in the app',
    (_, { dispatch }) => asked.length === 2 && dispatch(DESK_BOOKING_DELETE({ deskBookingId: '2' })),
    [1, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12],
  ],
  [
    'the server always returns the same next page',
    (response) => Object.assign(response, { searchQueryNext: 'offset=5' }),
    [1, 2, 3, 4, 5, 6, 7, 8, 9, 10],
  ],
])('stores all pages at once, without duplicates, when %s', async (_, happen, expected) => {
  const store = createStore();
  const getIds = () => store.getState().deskBookingsReducers.deskBookings.map(({ id }: DeskBooking) => Number(id));
  betweenPages = (response) => {
    expect(getIds()).toEqual([]);
    happen(response, store);
  };
  await store.dispatch(fetchDay());
  expect(getIds()).toEqual(expected);
});

test('leaves the store unchanged when a page can’t be fetched', async () => {
  const store = createStore();
  await store.dispatch(fetchDay());
  const before = store.getState();
  betweenPages = () => {
    if (asked.at(-1) === 'offset=5') throw new TypeError('Network request failed');
  };
  await expect(store.dispatch(fetchDay())).rejects.toThrow();
  expect(store.getState()).toEqual(before);
});

test.each([
  ['the newest', 2],
  ['the oldest', 3],
])(
  'stops fetching pages at entries older than the given date when the list starts with %s entry',
  async (first, pages) => {
    const history = createPageFetcher<ReturnType<typeof getRecord>, object>({
      request: (filters) => get('/transactions/v1.2/credits', { ...filters }),
      records: 'deskBookings',
    });
    if (first === 'the newest') ids.reverse();
    const found = await fetchEntriesSince(history, {}, 7 * 60_000);
    expect(found.map(({ id }) => Number(id))).toEqual(expect.arrayContaining([7, 8, 9, 10, 11, 12]));
    expect(asked).toHaveLength(pages);
  },
);
