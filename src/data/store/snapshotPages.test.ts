import { type SearchIndex, snapshotPageReducer } from './snapshotPages';

interface Page {
  organizationRef?: string;
  hashtag?: string;
  token: string;
  continuedToken?: string;
  ids: string[];
  deletedIds?: string[];
  searchQueryNext?: string;
}

/** Takes the pages one after the other, and tells which records are held and what each index lists. */
function read(pages: Page[], stored: string[] = [], openedIds: string[] = []) {
  let state = { items: stored.map((id) => ({ id })), searchIndexes: [] as SearchIndex[] };
  for (const {
    organizationRef = 'here',
    hashtag,
    continuedToken,
    token,
    ids,
    deletedIds = [],
    searchQueryNext,
  } of pages)
    state = snapshotPageReducer(
      { ...state, openedIds },
      { organizationRef, hashtag, continuedToken },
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
    'a record that moved on while its list was read is there once',
    read([{ token: '1', ids: ['a', 'b', 'b', 'c'] }]),
    { held: 'abc', indexes: ['abc'] },
  ],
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
  [
    'what was opened by itself stays, until it is deleted',
    read([{ token: '1', ids: ['a'], deletedIds: ['z'] }], ['x', 'y', 'z'], ['y', 'z']),
    { held: 'ya', indexes: ['az'] },
  ],
  [
    'a page comes too late for a run that was replaced',
    read([
      { token: '2', ids: ['a'], searchQueryNext: 'more' },
      { token: '1', continuedToken: '1', ids: ['b'] },
    ]),
    { held: 'a', indexes: ['a…'] },
  ],
])('%s', (_, read, expected) => {
  expect(read).toEqual(expected);
});
