import { getOgActive, isOgScraping, updateLinkPreviews } from './linkPreviews';

const known = (url: string, state: object = {}) => ({ url, isScraping: false, isDismissed: false, ...state });

test('ignores later links when the first link that was not dismissed has no preview', () => {
  const [a, b] = [known('a.com', { isDismissed: true }), known('b.com')];
  expect(getOgActive([a, b, known('c.com', { data: {} })])).toBe(b);
  expect(getOgActive([a])).toBeUndefined();
});

test('adds only links that are new in the text, once each', () => {
  const a = known('a.com', { isDismissed: true });
  const previews = updateLinkPreviews('b.com, [here](a.com) and b.com', [a, known('gone.com')]);
  expect(previews).toEqual([{ url: 'b.com', isScraping: true, isDismissed: false }, a]);
  expect(isOgScraping(previews)).toBe(true);
  expect(updateLinkPreviews('', previews)).toEqual([]);
});
