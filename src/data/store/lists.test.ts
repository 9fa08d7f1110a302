import {
  addItem,
  addItems,
  itemsUpdateIfNotDeepEqualReducer,
  itemUpdateIfNotDeepEqualReducer,
  mergeItemsPage,
  removeItem,
} from './lists';

interface Item {
  id: string | number;
  text: string;
}

const a: Item = { id: 'a', text: 'A' };
const b: Item = { id: 'b', text: 'B' };
const c: Item = { id: 'c', text: 'C' };
const newB: Item = { id: 'b', text: 'new' };
const copy = <Value>(value: Value): Value => structuredClone(value);
const isA = ({ id }: Item) => id === 'a';

test.each<[string, (items: Item[]) => Item[], Item[]]>([
  [
    'a changed record keeps its position',
    (items) => itemUpdateIfNotDeepEqualReducer(items, { ...a, text: 'new' }),
    [{ ...a, text: 'new' }, b],
  ],
  ['a new record is added at the end', (items) => itemUpdateIfNotDeepEqualReducer(items, c), [a, b, c]],
  [
    'a fetched list replaces the stored records',
    (items) => itemsUpdateIfNotDeepEqualReducer(items, [newB, c]),
    [newB, c],
  ],
  [
    'a fetched list keeps the records that `keep` selects',
    (items) => itemsUpdateIfNotDeepEqualReducer(items, [c, copy(b)], isA),
    [a, b, c],
  ],
  [
    'an empty list removes all records except those that `keep` selects',
    (items) => itemsUpdateIfNotDeepEqualReducer(items, [], isA),
    [a],
  ],
  ['added records are at the end, in their order', (items) => addItems(items, [c, copy(a)]), [b, c, a]],
  ['a record moves to the end', (items) => addItem(items, copy(a)), [b, a]],
  [
    'the first page replaces all records except those that `keep` selects',
    (items) => mergeItemsPage(items, [c], undefined, isA),
    [a, c],
  ],
  ['a page with an empty query is the first page', (items) => mergeItemsPage(items, [c], ''), [c]],
  ['a later page removes no records', (items) => mergeItemsPage(items, [c, newB], 'more'), [a, c, newB]],
  ['a number and a string can be the same id', (items) => removeItem([...items, { id: 42, text: '' }], '42'), [a, b]],
])('merges records: %s', (_, change, expected) => {
  const items = [a, b];
  const changed = change(items);
  expect(changed).toEqual(expected);
  expect(items).toEqual([a, b]);
  // Unchanged records are the same objects.
  for (const stored of items) if (expected.includes(stored)) expect(changed).toContain(stored);
});

test.each<[string, (items: Item[]) => Item[]]>([
  ['an equal record', (items) => itemUpdateIfNotDeepEqualReducer(items, copy(a))],
  ['an undefined record', (items) => itemUpdateIfNotDeepEqualReducer(items, undefined)],
  ['an equal list in another order', (items) => itemsUpdateIfNotDeepEqualReducer(items, copy([b, a]))],
  ['an equal first page', (items) => mergeItemsPage(items, copy([a, b]), undefined)],
  ['moving the last record to the end', (items) => addItem(items, copy(b))],
  ['removing a missing record', (items) => removeItem(items, 'c')],
])('returns the same list for %s', (_, change) => {
  const items = [a, b];
  expect(change(items)).toBe(items);
});
