import {
  itemMoveToEndReducer,
  itemRemoveReducer,
  itemsAddReducer,
  itemsPageReducer,
  itemsUpdateIfNotDeepEqualReducer,
  itemUpdateIfNotDeepEqualReducer,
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
    'a changed record keeps its place',
    (items) => itemUpdateIfNotDeepEqualReducer(items, { ...a, text: 'new' }),
    [{ ...a, text: 'new' }, b],
  ],
  ['a new record comes last', (items) => itemUpdateIfNotDeepEqualReducer(items, c), [a, b, c]],
  ['a list replaces what it was asked for', (items) => itemsUpdateIfNotDeepEqualReducer(items, [newB, c]), [newB, c]],
  ['a list leaves the rest alone', (items) => itemsUpdateIfNotDeepEqualReducer(items, [c, copy(b)], isA), [a, b, c]],
  ['an empty list empties its part', (items) => itemsUpdateIfNotDeepEqualReducer(items, [], isA), [a]],
  ['added records come last in their order', (items) => itemsAddReducer(items, [c, copy(a)]), [b, c, a]],
  ['a record moves to the end', (items) => itemMoveToEndReducer(items, copy(a)), [b, a]],
  ['the first page replaces its part', (items) => itemsPageReducer(items, [c], undefined, isA), [a, c]],
  ['an empty query asks for the first page too', (items) => itemsPageReducer(items, [c], ''), [c]],
  ['a later page drops nothing', (items) => itemsPageReducer(items, [c, newB], 'more'), [a, c, newB]],
  ['ids compare as text', (items) => itemRemoveReducer([...items, { id: 42, text: '' }], '42'), [a, b]],
])('%s', (_, change, expected) => {
  const items = [a, b];
  const changed = change(items);
  expect(changed).toEqual(expected);
  expect(items).toEqual([a, b]);
  // Records that stayed as they were are the very same.
  for (const stored of items) if (expected.includes(stored)) expect(changed).toContain(stored);
});

test.each<[string, (items: Item[]) => Item[]]>([
  ['the same record', (items) => itemUpdateIfNotDeepEqualReducer(items, copy(a))],
  ['no record', (items) => itemUpdateIfNotDeepEqualReducer(items, undefined)],
  ['the same list in another order', (items) => itemsUpdateIfNotDeepEqualReducer(items, copy([b, a]))],
  ['the same first page', (items) => itemsPageReducer(items, copy([a, b]), undefined)],
  ['the last record again', (items) => itemMoveToEndReducer(items, copy(b))],
  ['a removal of what is not there', (items) => itemRemoveReducer(items, 'c')],
])('%s leaves the list itself', (_, change) => {
  const items = [a, b];
  expect(change(items)).toBe(items);
});
