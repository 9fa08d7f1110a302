import { applyPatch, getAnswerWithEdits, getPatch, getPatchFailure } from './patches';

type Loose = Record<string, unknown>;

test('a patch holds what changed, and removes what went away', () => {
  expect(getPatch<Loose>({ a: 1, b: [1, 2] }, { a: 1, b: [1, 3], c: 5 })).toEqual({ b: [1, 3], c: 5 });
  expect(getPatch<Loose>({ a: { b: undefined } }, { a: {}, c: undefined })).toEqual({});
  expect(applyPatch<Loose>({ a: 7, b: 8 }, getPatch<Loose>({ a: 1 }, {}))).toStrictEqual({ b: 8 });
});

test('a refused change is undone field by field', () => {
  expect(getPatchFailure<Loose>({ a: 1, b: 2 }, { a: 1, b: 3 })).toEqual({ b: 2 });
  expect(applyPatch<Loose>({ a: 1, c: 9 }, getPatchFailure<Loose>({ a: 1 }, { c: 9 }))).toStrictEqual({ a: 1 });
});

test('edits made while an answer was on its way win over the answer', () => {
  const received = { title: 'C', logoUrl: 'L' };
  expect(getAnswerWithEdits({ title: 'A' }, { title: 'B' }, received)).toEqual({ title: 'B', logoUrl: 'L' });
  expect(getAnswerWithEdits(undefined, { title: 'B' }, received)).toBe(received);
});

test('what was added, changed and removed while a list was on its way stays so', () => {
  const name = (...titles: string[]) => titles.map((title) => ({ id: title.charAt(0), title }));
  const [kept, ...others] = name('kept', 'changed', 'removed');
  const now = [kept, ...name('changed here', 'added')];
  const received = name('kept by the server', 'changed', 'removed', 'new');
  expect(getAnswerWithEdits([kept, ...others], now, received)).toEqual(
    name('kept by the server', 'new', 'changed here', 'added'),
  );
});
