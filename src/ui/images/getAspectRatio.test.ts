import { getAspectRatio } from './getAspectRatio';

test.each([
  [{ width: 1600, height: 800 }, 2],
  [{ width: 1, height: 100_000 }, 1 / 3],
  [{ width: 100_000, height: 1 }, 10],
  [{ width: -4, height: 3 }, 1 / 3],
  [{}, 1],
])('limits the aspect ratio to between 1/3 and 10: %j has %d', (size, ratio) => {
  expect(getAspectRatio(size)).toBe(ratio);
});
