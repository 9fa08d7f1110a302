import { scaleLinear, scalePoint } from 'd3-scale';
import { type ChartData, type ChartStack, getTickTotal } from '../rules/periods';

const PADDING = { left: 100, right: 16, top: 16, bottom: 32 };
/** Space between the tallest bar and the top, and between the lowest negative bar and the bottom. */
const SPACE_ABOVE_BARS = 32;
const SPACE_BELOW_BARS = 8;

export type BarGeometry = ReturnType<typeof getBarGeometry>;

/** Returns the positions of all parts of a bar chart. */
export function getBarGeometry({ axisXTickValues, stacks }: ChartData, width: number, hasWholeTicks: boolean) {
  const height = (3 * width) / 5;
  const plot = { left: PADDING.left, right: width - PADDING.right, top: PADDING.top, bottom: height - PADDING.bottom };
  const barWidth = (5 * (plot.right - plot.left)) / axisXTickValues.length / 8;
  const ends = axisXTickValues.flatMap((_, tick) =>
    stacks.map((_stack, index) => getSegmentRange(stacks, index, tick).end),
  );
  const [lowest, highest] = [Math.min(0, ...ends), Math.max(0, ...ends)];
  const isEmpty = lowest === highest;
  const scaleX = scalePoint(axisXTickValues, [plot.left + barWidth, plot.right - barWidth]);
  const scaleY = scaleLinear(
    [lowest, isEmpty ? 1 : highest],
    [plot.bottom - (lowest < 0 ? SPACE_BELOW_BARS : 0), plot.top + SPACE_ABOVE_BARS],
  );
  return {
    width,
    height,
    plot,
    barWidth,
    getX: (tick: number) => scaleX(axisXTickValues[tick] ?? '') ?? 0,
    getY: scaleY,
    valueTicks: isEmpty ? [0] : scaleY.ticks(5).filter((value) => !hasWholeTicks || Number.isInteger(value)),
  };
}

const getValue = ({ values }: ChartStack, tick: number) => values[tick]?.value ?? 0;

/** Returns the start and end value of a segment. Negative values are stacked below 0. */
export function getSegmentRange(stacks: ChartStack[], index: number, tick: number) {
  const value = stacks[index] ? getValue(stacks[index], tick) : 0;
  const before = stacks.slice(0, index).filter((stack) => getValue(stack, tick) < 0 === value < 0);
  const start = getTickTotal(before, tick);
  return { start, end: start + value };
}

/** Returns the index of the outermost stack of a bar, above or below 0. Returns -1 if there is none. */
export const getOutermostStack = (stacks: ChartStack[], tick: number, isBelow = false) =>
  stacks.findLastIndex((stack) => (isBelow ? getValue(stack, tick) < 0 : getValue(stack, tick) > 0));

/** Returns the SVG path of all segments of a stack. */
export const getStackPath = (geometry: BarGeometry, stacks: ChartStack[], index: number) =>
  (stacks[index]?.values ?? [])
    .map(({ value }, tick) => (value === 0 ? '' : getSegmentPath(geometry, stacks, index, tick)))
    .join('');

/** Returns the SVG path of a segment. The corners at the end of a bar are rounded. */
function getSegmentPath({ barWidth, getX, getY }: BarGeometry, stacks: ChartStack[], index: number, tick: number) {
  const segment = getSegmentRange(stacks, index, tick);
  const [left, right] = [getX(tick) - barWidth / 2, getX(tick) + barWidth / 2];
  const [start, end] = [getY(segment.start), getY(segment.end)];
  const isLast = index === getOutermostStack(stacks, tick, end > start);
  const radius = isLast ? Math.min(2, Math.abs(start - end), barWidth / 2) : 0;
  const shoulder = end > start ? end - radius : end + radius;
  return [
    `M${left},${start}V${shoulder}Q${left},${end} ${left + radius},${end}`,
    `H${right - radius}Q${right},${end} ${right},${shoulder}V${start}Z`,
  ].join('');
}

/** Returns the segment that is closest to a touch, because bars are often thinner than a finger. */
export function findNearestSegment(geometry: BarGeometry, stacks: ChartStack[], touch: { x: number; y: number }) {
  const ticks = stacks[0]?.values.map((_, tick) => tick) ?? [];
  const getDistance = (tick: number) => Math.abs(geometry.getX(tick) - touch.x);
  const tick = ticks.reduce((nearest, each) => (getDistance(each) < getDistance(nearest) ? each : nearest), 0);
  const value = geometry.getY.invert(touch.y);
  const touched = stacks.findIndex((_, index) => {
    const { start, end } = getSegmentRange(stacks, index, tick);
    return Math.min(start, end) <= value && value < Math.max(start, end);
  });
  const [top, bottom] = [getOutermostStack(stacks, tick), getOutermostStack(stacks, tick, true)];
  const nearest = (value < 0 && bottom !== -1) || top === -1 ? bottom : top;
  const stack = touched === -1 ? nearest : touched;
  return stack === -1 ? undefined : { tick, stack };
}

/** Returns the number of ticks per label, so that labels don't overlap. */
export function getTicksPerLabel(labels: string[], { plot }: BarGeometry, letterWidth: number): number {
  const widest = Math.max(...labels.map(({ length }) => length)) * letterWidth + 8;
  return Math.ceil((widest * labels.length) / (plot.right - plot.left));
}
