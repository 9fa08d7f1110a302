import { addItems, type HasId, itemUpdateIfNotDeepEqualReducer } from './lists';

/**
 * A list that changes while the user scrolls, such as the feed. The server keeps its order in a snapshot, which
 * `searchToken` identifies. The next page starts after the number of ids that are already loaded.
 */
export interface SearchIndex extends SnapshotKey {
  searchToken: string;
  /** Ids in the order of the snapshot, including those of deleted records. */
  resultIds: string[];
  hasNextPage: boolean;
}

/** Filters of a list, such as the feed. */
interface SnapshotKey {
  organizationRef: string;
  hashtag?: string;
  userRef?: string;
}

/** Parameters of the request for a page of a list. */
export interface SnapshotPageMeta extends SnapshotKey {
  /** `searchToken` of the snapshot if this isn't its first page. */
  continuedToken?: string;
}

/** State of a slice whose records are fetched in snapshots. */
export interface SnapshotRecords<Item> {
  items: Item[];
  searchIndexes: SearchIndex[];
  /**
   * Ids of records that were fetched separately. They are kept even if they are in no list, because their page may be
   * open.
   */
  openedIds: string[];
}

/** Fields of the response that describe the snapshot. */
export interface SnapshotPage {
  searchToken: string;
  /** Query for the next page, if there is one. */
  searchQueryNext?: string | null;
}

export const findSearchIndex = (searchIndexes: SearchIndex[], { organizationRef, hashtag, userRef }: SnapshotKey) =>
  searchIndexes.find(
    (index) => index.organizationRef === organizationRef && index.hashtag === hashtag && index.userRef === userRef,
  );

/** Returns the records of a list in its order. */
export function getListedRecords<Item extends { id: string }>(items: Item[], index: SearchIndex | undefined): Item[] {
  const itemsById = new Map(items.map((item) => [item.id, item]));
  return (index?.resultIds ?? []).flatMap((id) => itemsById.get(id) ?? []);
}

/**
 * Merges a page into the records and lists. Removes records that are in no list. Ignores a page if its snapshot was
 * replaced while it was in flight.
 */
export function mergeSnapshotPage<Item extends HasId & { id: string }>(
  { items, searchIndexes, openedIds }: SnapshotRecords<Item>,
  { continuedToken, ...key }: SnapshotPageMeta,
  { items: pageItems = [], deletedIds = [], ...page }: SnapshotPage & { items?: Item[]; deletedIds?: string[] },
): Pick<SnapshotRecords<Item>, 'items' | 'searchIndexes'> {
  const known = findSearchIndex(searchIndexes, key);
  if (continuedToken && known?.searchToken !== continuedToken) return { items, searchIndexes };

  const pageIds = [...pageItems.map(({ id }) => id), ...deletedIds];
  const hasNextPage = Boolean(page.searchQueryNext);
  const isSameSnapshot = known !== undefined && known.searchToken === page.searchToken;
  const index: SearchIndex = {
    organizationRef: key.organizationRef,
    hashtag: key.hashtag,
    userRef: key.userRef,
    searchToken: page.searchToken,
    resultIds: [...new Set([...(isSameSnapshot ? known.resultIds : []), ...pageIds])],
    hasNextPage: isSameSnapshot ? known.hasNextPage && hasNextPage : hasNextPage,
  };
  const indexes = known ? searchIndexes.map((each) => (each === known ? index : each)) : [...searchIndexes, index];

  const deleted = new Set(deletedIds);
  const wanted = new Set([...openedIds, ...indexes.flatMap(({ resultIds }) => resultIds)]);
  return {
    items: addItems(items, pageItems, ({ id }) => wanted.has(id) && !deleted.has(id)),
    searchIndexes: indexes,
  };
}

/** Merges a record that was fetched separately. */
export function addOpenedItem<Item extends HasId & { id: string }>(
  { items, openedIds }: Pick<SnapshotRecords<Item>, 'items' | 'openedIds'>,
  item: Item | undefined,
): Pick<SnapshotRecords<Item>, 'items' | 'openedIds'> {
  if (!item) return { items, openedIds };
  return {
    items: itemUpdateIfNotDeepEqualReducer(items, item),
    openedIds: openedIds.includes(item.id) ? openedIds : [...openedIds, item.id],
  };
}
