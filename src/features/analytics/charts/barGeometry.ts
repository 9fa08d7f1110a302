import { scaleLinear, scalePoint } from 'd3-scale';
import { type ChartData, type ChartStack, getTickTotal } from '../rules/periods';

const PADDING = { left: 100, right: 16, top: 16, bottom: 32 };
/** Between the tallest bar and the top. */
const HEADROOM = 32;

export type BarGeometry = ReturnType<typeof getBarGeometry>;

/** Where everything of a bar chart stands. */
export function getBarGeometry({ axisXTickValues, stacks }: ChartData, width: number, hasWholeTicks: boolean) {
  const height = (3 * width) / 5;
  const plot = { left: PADDING.left, right: width - PADDING.right, top: PADDING.top, bottom: height - PADDING.bottom };
  const barWidth = (5 * (plot.right - plot.left)) / axisXTickValues.length / 8;
  const highest = Math.max(0, ...axisXTickValues.map((_, tick) => getTickTotal(stacks, tick)));
  const scaleX = scalePoint(axisXTickValues, [plot.left + barWidth, plot.right - barWidth]);
  const scaleY = scaleLinear([0, highest || 1], [plot.bottom, plot.top + HEADROOM]);
  return {
    width,
    height,
    plot,
    barWidth,
    getX: (tick: number) => scaleX(axisXTickValues[tick] ?? '') ?? 0,
    getY: scaleY,
    valueTicks: highest === 0 ? [0] : scaleY.ticks(5).filter((value) => !hasWholeTicks || Number.isInteger(value)),
  };
}

/** The stack that ends a bar at its top, if there is any bar. */
export const getTopStack = (stacks: ChartStack[], tick: number) =>
  stacks.findLastIndex(({ values }) => (values[tick]?.value ?? 0) > 0);

/** All segments of a stack. */
export const getStackPath = (geometry: BarGeometry, stacks: ChartStack[], index: number) =>
  (stacks[index]?.values ?? [])
    .map(({ value }, tick) => (value > 0 ? getSegmentPath(geometry, stacks, index, tick) : ''))
    .join('');

/** A segment of a bar; the one at the top has round corners there. */
function getSegmentPath({ barWidth, getX, getY }: BarGeometry, stacks: ChartStack[], index: number, tick: number) {
  const below = getTickTotal(stacks.slice(0, index), tick);
  const [left, right] = [getX(tick) - barWidth / 2, getX(tick) + barWidth / 2];
  const [bottom, top] = [getY(below), getY(below + (stacks[index]?.values[tick]?.value ?? 0))];
  const radius = index === getTopStack(stacks, tick) ? Math.min(2, bottom - top, barWidth / 2) : 0;
  return [
    `M${left},${bottom}V${top + radius}Q${left},${top} ${left + radius},${top}`,
    `H${right - radius}Q${right},${top} ${right},${top + radius}V${bottom}Z`,
  ].join('');
}

/** The segment that somebody means who touches the chart there: on a phone a bar is thinner than a finger. */
export function findSegment(geometry: BarGeometry, stacks: ChartStack[], touch: { x: number; y: number }) {
  const ticks = stacks[0]?.values.map((_, tick) => tick) ?? [];
  const getDistance = (tick: number) => Math.abs(geometry.getX(tick) - touch.x);
  const tick = ticks.reduce((nearest, each) => (getDistance(each) < getDistance(nearest) ? each : nearest), 0);
  const top = getTopStack(stacks, tick);
  if (top === -1) return undefined;
  const value = geometry.getY.invert(touch.y);
  const touched = stacks.findIndex(
    ({ values }, index) => (values[tick]?.value ?? 0) > 0 && value < getTickTotal(stacks.slice(0, index + 1), tick),
  );
  return { tick, stack: touched === -1 ? top : touched };
}

/** Every how many ticks there is room for a label. */
export function getLabelStep(labels: string[], { plot }: BarGeometry, letterWidth: number): number {
  const widest = Math.max(...labels.map(({ length }) => length)) * letterWidth + 8;
  return Math.ceil((widest * labels.length) / (plot.right - plot.left));
}
