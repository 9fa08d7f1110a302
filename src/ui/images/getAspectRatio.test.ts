import { getAspectRatio } from './getAspectRatio';

test.each([
  [{ width: 1600, height: 800 }, 2],
  [{ width: 1, height: 100_000 }, 1 / 3],
  [{ width: 100_000, height: 1 }, 10],
  [{ width: -4, height: 3 }, 1 / 3],
  [{}, 1],
])('the aspect ratio of %j is %d, between 1:3 and 10:1', (size, ratio) => {
  expect(getAspectRatio(size)).toBe(ratio);
});
