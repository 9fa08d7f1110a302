import { mergeSnapshotPage, type SearchIndex } from './snapshotPages';

interface Page {
  organizationRef?: string;
  hashtag?: string;
  token: string;
  continuedToken?: string;
  ids: string[];
  deletedIds?: string[];
  searchQueryNext?: string;
}

/** Merges the pages one after the other. Returns the ids of the stored records, and those in each list. */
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
    state = mergeSnapshotPage(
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
    'lists a record once if the response contains it twice',
    read([{ token: '1', ids: ['a', 'b', 'b', 'c'] }]),
    { held: 'abc', indexes: ['abc'] },
  ],
  [
    'adds the pages of a snapshot, including the ids of deleted records',
    read([
      { token: '1', ids: ['a', 'b'], searchQueryNext: 'more' },
      { token: '1', ids: ['c', 'b'], deletedIds: ['a', 'd'], searchQueryNext: 'more' },
    ]),
    { held: 'cb', indexes: ['abcd…'] },
  ],
  [
    'a snapshot stays complete once its last page is loaded',
    read([
      { token: '1', ids: ['a'], searchQueryNext: '' },
      { token: '1', ids: ['b'], searchQueryNext: 'more' },
    ]),
    { held: 'ab', indexes: ['ab'] },
  ],
  [
    'a new snapshot replaces the previous one',
    read([
      { token: '1', ids: ['a', 'b'] },
      { token: '2', ids: ['b'], searchQueryNext: 'more' },
    ]),
    { held: 'b', indexes: ['b…'] },
  ],
  [
    'locations and hashtags have separate lists, and records without a list are removed',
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
    'a record that was fetched separately is kept until it is deleted',
    read([{ token: '1', ids: ['a'], deletedIds: ['z'] }], ['x', 'y', 'z'], ['y', 'z']),
    { held: 'ya', indexes: ['az'] },
  ],
  [
    'ignores a page of a snapshot that was replaced in the meantime',
    read([
      { token: '2', ids: ['a'], searchQueryNext: 'more' },
      { token: '1', continuedToken: '1', ids: ['b'] },
    ]),
    { held: 'a', indexes: ['a…'] },
  ],
])('merges the pages of a list: %s', (_, read, expected) => {
  expect(read).toEqual(expected);
});
