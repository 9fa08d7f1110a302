import { type HasId, itemsAddReducer, itemUpdateIfNotDeepEqualReducer } from './lists';

/**
 * Feeds and event lists are long, and change while they are read. The server freezes the order of one run under a
 * token; the app notes which ids of the run it has seen, and asks for the next page by their number.
 */
export interface SearchIndex extends SnapshotKey {
  searchToken: string;
  /** In the run's order, with those of records that are gone by now. */
  resultIds: string[];
  hasNextPage: boolean;
}

/** What the list was asked for. */
interface SnapshotKey {
  organizationRef: string;
  hashtag?: string;
  userRef?: string;
}

/** What was asked, as the store needs to know it. */
export interface SnapshotPageMeta extends SnapshotKey {
  /** The run of which a further page was asked for. */
  continuedToken?: string;
}

/** The lists of a slice whose records come by search token. */
export interface SnapshotRecords<Item> {
  items: Item[];
  searchIndexes: SearchIndex[];
  /** Records that were asked for by themselves: their pages may be open, whether or not a list holds them. */
  openedIds: string[];
}

/** What a page tells of its run. */
export interface SnapshotPage {
  searchToken: string;
  /** Present while more pages follow. */
  searchQueryNext?: string | null;
}

export const findSearchIndex = (searchIndexes: SearchIndex[], { organizationRef, hashtag, userRef }: SnapshotKey) =>
  searchIndexes.find(
    (index) => index.organizationRef === organizationRef && index.hashtag === hashtag && index.userRef === userRef,
  );

/** The records that an index lists, in its order. */
export function getListedRecords<Item extends { id: string }>(items: Item[], index: SearchIndex | undefined): Item[] {
  const itemsById = new Map(items.map((item) => [item.id, item]));
  return (index?.resultIds ?? []).flatMap((id) => itemsById.get(id) ?? []);
}

/**
 * Takes a page into the records and the indexes. Records that no index lists any more go. A page of a run that was
 * replaced while it was on its way changes nothing.
 */
export function snapshotPageReducer<Item extends HasId & { id: string }>(
  { items, searchIndexes, openedIds }: SnapshotRecords<Item>,
  { continuedToken, ...key }: SnapshotPageMeta,
  { items: pageItems = [], deletedIds = [], ...page }: SnapshotPage & { items?: Item[]; deletedIds?: string[] },
): Pick<SnapshotRecords<Item>, 'items' | 'searchIndexes'> {
  const known = findSearchIndex(searchIndexes, key);
  if (continuedToken && known?.searchToken !== continuedToken) return { items, searchIndexes };

  const pageIds = [...pageItems.map(({ id }) => id), ...deletedIds];
  const hasNextPage = Boolean(page.searchQueryNext);
  const isSameRun = known !== undefined && known.searchToken === page.searchToken;
  const index: SearchIndex = {
    organizationRef: key.organizationRef,
    hashtag: key.hashtag,
    userRef: key.userRef,
    searchToken: page.searchToken,
    resultIds: [...new Set([...(isSameRun ? known.resultIds : []), ...pageIds])],
    hasNextPage: isSameRun ? known.hasNextPage && hasNextPage : hasNextPage,
  };
  const indexes = known ? searchIndexes.map((each) => (each === known ? index : each)) : [...searchIndexes, index];

  const deleted = new Set(deletedIds);
  const wanted = new Set([...openedIds, ...indexes.flatMap(({ resultIds }) => resultIds)]);
  return {
    items: itemsAddReducer(items, pageItems, ({ id }) => wanted.has(id) && !deleted.has(id)),
    searchIndexes: indexes,
  };
}

/** Takes a record that came by itself. */
export function openedItemReducer<Item extends HasId & { id: string }>(
  { items, openedIds }: Pick<SnapshotRecords<Item>, 'items' | 'openedIds'>,
  item: Item | undefined,
): Pick<SnapshotRecords<Item>, 'items' | 'openedIds'> {
  if (!item) return { items, openedIds };
  return {
    items: itemUpdateIfNotDeepEqualReducer(items, item),
    openedIds: openedIds.includes(item.id) ? openedIds : [...openedIds, item.id],
  };
}
