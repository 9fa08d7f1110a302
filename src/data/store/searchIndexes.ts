import { type Identified, itemsAddReducer } from './lists';

/**
 * Feeds and event lists are long, and change while they are read. The server freezes the order of one run under a
 * token; the app notes which ids of the run it has seen, and asks for the next page by their number.
 */
export interface SearchIndex extends SearchKey {
  searchToken: string;
  /** In the run's order, with those of records that are gone by now. */
  resultIds: string[];
  hasNextPage: boolean;
}

/** What the list was asked for. */
interface SearchKey {
  organizationRef: string;
  hashtag?: string;
  userRef?: string;
}

/** What a page tells of its run. */
export interface SearchAnswer {
  searchToken: string;
  /** Present while more pages follow. */
  searchQueryNext?: string | null;
}

export const findSearchIndex = (searchIndexes: SearchIndex[], { organizationRef, hashtag, userRef }: SearchKey) =>
  searchIndexes.find(
    (index) => index.organizationRef === organizationRef && index.hashtag === hashtag && index.userRef === userRef,
  );

/** The records that an index lists, in its order. */
export function getListedRecords<Item extends { id: string }>(items: Item[], index: SearchIndex | undefined): Item[] {
  const itemsById = new Map(items.map((item) => [item.id, item]));
  return (index?.resultIds ?? []).flatMap((id) => itemsById.get(id) ?? []);
}

/** Takes a page into the records and the indexes. Records that no index lists any more go. */
export function searchPageReducer<Item extends Identified & { id: string }>(
  items: Item[],
  searchIndexes: SearchIndex[],
  key: SearchKey,
  { items: pageItems = [], deletedIds = [], ...page }: SearchAnswer & { items?: Item[]; deletedIds?: string[] },
): { items: Item[]; searchIndexes: SearchIndex[] } {
  const pageIds = [...pageItems.map(({ id }) => id), ...deletedIds];
  const hasNextPage = Boolean(page.searchQueryNext);
  const known = findSearchIndex(searchIndexes, key);
  const isSameRun = known !== undefined && known.searchToken === page.searchToken;
  const index: SearchIndex = {
    organizationRef: key.organizationRef,
    hashtag: key.hashtag,
    userRef: key.userRef,
    searchToken: page.searchToken,
    resultIds: isSameRun ? [...new Set([...known.resultIds, ...pageIds])] : pageIds,
    hasNextPage: isSameRun ? known.hasNextPage && hasNextPage : hasNextPage,
  };
  const indexes = known ? searchIndexes.map((each) => (each === known ? index : each)) : [...searchIndexes, index];

  const deleted = new Set(deletedIds);
  const listed = new Set(indexes.flatMap(({ resultIds }) => resultIds));
  return {
    items: itemsAddReducer(items, pageItems, ({ id }) => listed.has(id) && !deleted.has(id)),
    searchIndexes: indexes,
  };
}
