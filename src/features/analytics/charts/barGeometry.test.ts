import type { ThemeNative } from '@/ui/theme/themeNative';
import { findNearestSegment, getBarGeometry, getOutermostStack, getSegmentRange } from './barGeometry';
import { getChartColor, getChartMediumWidth, getChartSmallWidth } from './chartLayout';

const createChart = (...series: number[][]) => ({
  axisXTickValues: (series[0] ?? []).map((_, tick) => `tick-${tick}`),
  axisXTickFormat: String,
  stacks: series.map((values) => ({
    name: 'Other',
    values: values.map((value, tick) => ({ x: `tick-${tick}`, value })),
  })),
});

test('finds the bar that is closest to a touch, and its segment at that height', () => {
  const chart = createChart([3, 0, 2], [7, 0, 0]);
  const geometry = getBarGeometry(chart, 343, true);
  const touch = (tick: number, value: number, aside = 0) =>
    findNearestSegment(geometry, chart.stacks, { x: geometry.getX(tick) + aside, y: geometry.getY(value) });
  expect(touch(0, 1, 30)).toEqual({ tick: 0, stack: 0 });
  expect(touch(0, 5)).toEqual({ tick: 0, stack: 1 });
  expect(touch(0, 10.5)).toEqual({ tick: 0, stack: 1 });
  expect(touch(1, 1)).toBeUndefined();
  expect(touch(2, 9)).toEqual({ tick: 2, stack: 0 });
  expect([0, 1, 2].map((tick) => getOutermostStack(chart.stacks, tick))).toEqual([1, -1, 0]);
});

test('stacks negative values below 0, where they can be touched', () => {
  const chart = createChart([24, -24], [6, 0], [0, -12]);
  const geometry = getBarGeometry(chart, 343, false);
  expect(geometry.getY(-36)).toBeLessThan(geometry.plot.bottom);
  expect([0, 2].map((index) => getSegmentRange(chart.stacks, index, 1))).toEqual([
    { start: 0, end: -24 },
    { start: -24, end: -36 },
  ]);
  const touch = (value: number) =>
    findNearestSegment(geometry, chart.stacks, { x: geometry.getX(1), y: geometry.getY(value) })?.stack;
  expect([-10, -30, -40, 5].map(touch)).toEqual([0, 2, 2, 2]);
});

test('uses whole ticks for counts, and only the tick 0 for a chart without values', () => {
  const getTicks = (values: number[], isWhole: boolean) => getBarGeometry(createChart(values), 343, isWhole).valueTicks;
  expect(getTicks([1, 2], true)).toEqual([0, 1, 2]);
  expect(getTicks([1, 2], false)).toContain(0.5);
  expect(getTicks([0, 0], true)).toEqual([0]);
});

test('places charts side by side on wide pages', () => {
  expect([359, 1079, 1080, 1620].map(getChartMediumWidth)).toEqual([359, 1079, 540, 540]);
  expect([719, 720, 1080].map(getChartSmallWidth)).toEqual([719, 360, 360]);
});

test('uses the seventh colour only for "Other"', () => {
  const colors = Array.from({ length: 15 }, (_, index) =>
    getChartColor({ surfaceVariant: 'grey' } as ThemeNative, index),
  );
  expect(colors.indexOf('grey')).toBe(6);
  expect(colors.lastIndexOf('grey')).toBe(6);
  expect(colors[7]).toBe(colors[0]);
});
