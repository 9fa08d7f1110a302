import { type SearchIndex, searchPageReducer } from './searchIndexes';

interface Page {
  organizationRef?: string;
  hashtag?: string;
  token: string;
  ids: string[];
  deletedIds?: string[];
  searchQueryNext?: string;
}

/** Takes the pages one after the other, and tells which records are held and what each index lists. */
function read(pages: Page[], stored: string[] = []) {
  let state = { items: stored.map((id) => ({ id })), searchIndexes: [] as SearchIndex[] };
  for (const { organizationRef = 'here', hashtag, token, ids, deletedIds = [], searchQueryNext } of pages)
    state = searchPageReducer(
      state.items,
      state.searchIndexes,
      { organizationRef, hashtag },
      {
        items: ids.map((id) => ({ id })),
        deletedIds,
        searchToken: token,
        searchQueryNext,
      },
    );
  return {
    held: state.items.map(({ id }) => id).join(''),
    indexes: state.searchIndexes.map(({ resultIds, hasNextPage }) => resultIds.join('') + (hasNextPage ? '…' : '')),
  };
}

test.each<[string, ReturnType<typeof read>, ReturnType<typeof read>]>([
  [
    'pages of one run add up, also those of records that are gone by now',
    read([
      { token: '1', ids: ['a', 'b'], searchQueryNext: 'more' },
      { token: '1', ids: ['c', 'b'], deletedIds: ['a', 'd'], searchQueryNext: 'more' },
    ]),
    { held: 'cb', indexes: ['abcd…'] },
  ],
  [
    'the end of a run stays its end, and an empty query says so',
    read([
      { token: '1', ids: ['a'], searchQueryNext: '' },
      { token: '1', ids: ['b'], searchQueryNext: 'more' },
    ]),
    { held: 'ab', indexes: ['ab'] },
  ],
  [
    'a new run replaces the former one',
    read([
      { token: '1', ids: ['a', 'b'] },
      { token: '2', ids: ['b'], searchQueryNext: 'more' },
    ]),
    { held: 'b', indexes: ['b…'] },
  ],
  [
    'locations and hashtags are lists of their own; what none of them lists goes',
    read(
      [
        { token: '1', ids: ['a'] },
        { token: '1', ids: ['b'], hashtag: 'lunch' },
        { token: '1', ids: ['c'], organizationRef: 'there' },
      ],
      ['x'],
    ),
    { held: 'abc', indexes: ['a', 'b', 'c'] },
  ],
])('%s', (_, read, expected) => {
  expect(read).toEqual(expected);
});
