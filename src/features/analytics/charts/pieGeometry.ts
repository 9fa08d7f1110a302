import { arc, type PieArcDatum, pie } from 'd3-shape';
import type { FormatValue } from '../rules/formats';
import { getTextWidth } from './chartText';

export interface PieSlice {
  name: string;
  y: number;
}

interface PieLabel {
  text: string;
  width: number;
  height: number;
  angle: number;
}

const RING_WIDTH = 12;
const PADDING = 32;
const LABEL_DISTANCE = 9.75;
const SLICE_GAP = Math.PI / 180;
/** The total wouldn't fit into smaller rings. */
const MIN_RADIUS = 52;
/** Relative to the font size, so that the longest words fit. */
const MIN_LEGEND_WIDTH = 12.5;

/**
 * Returns the positions of all parts of a ring chart. The legend is beside the ring, or below it if the labels of the
 * ring need the full width.
 */
export function getPieGeometry(data: PieSlice[], width: number, format: FormatValue, fontSize: number) {
  const shares = data.map(({ y }, index) => ({ index, y })).filter(({ y }) => y > 0);
  const arrange = pie<(typeof shares)[number]>()
    .sort(null)
    .value(({ y }) => y)
    .padAngle(shares.length > 1 ? SLICE_GAP : 0);
  const slices = arrange(shares);
  // A single slice has no label, because its value is the total in the centre.
  const createLabels = (size: number) =>
    data.length > 1 ? slices.map((slice) => createLabel(slice, format, size)) : [];
  const longest = Math.max(0, ...createLabels(fontSize).map((label) => label.width));

  const legendWidth = Math.max(MIN_LEGEND_WIDTH * fontSize, width / 3);
  const getRoom = (ringWidth: number) => ringWidth / 2 - LABEL_DISTANCE - MIN_RADIUS;
  const isBeside = data.some(({ name }) => name) && longest <= getRoom(width - legendWidth);
  const ringWidth = isBeside ? width - legendWidth : width;
  const height = Math.min(isBeside ? ringWidth : 0.7 * width, 360);
  // Reduce the font size of the labels if the ring would become too small.
  const labelSize = fontSize * Math.min(1, getRoom(ringWidth) / longest);
  const labels = createLabels(labelSize);
  const radius = Math.min(
    Math.min(ringWidth, height) / 2 - PADDING,
    ringWidth / 2 - LABEL_DISTANCE - (longest * labelSize) / fontSize,
  );
  const draw = arc<(typeof slices)[number]>()
    .innerRadius(radius - RING_WIDTH)
    .outerRadius(radius);
  return {
    width: ringWidth,
    height,
    legendWidth: isBeside ? legendWidth : undefined,
    radius,
    ring: RING_WIDTH,
    labelSize,
    segments: slices.map((slice) => ({ index: slice.data.index, path: draw(slice) ?? '' })),
    labels: spreadOverlappingLabels(labels, radius + LABEL_DISTANCE).map((label) => ({
      ...label,
      ...getCenter(label, radius + LABEL_DISTANCE),
    })),
  };
}

const createLabel = (
  { startAngle, endAngle, value }: PieArcDatum<unknown>,
  format: FormatValue,
  fontSize: number,
): PieLabel => ({
  text: format(value),
  width: getTextWidth(format(value), fontSize),
  height: fontSize,
  angle: (startAngle + endAngle) / 2,
});

/** Returns the centre of a label. All labels have the same distance from the ring, regardless of their length. */
const getCenter = ({ angle, width, height }: PieLabel, distance: number) => ({
  x: Math.sin(angle) * (distance + width / 2),
  y: -Math.cos(angle) * (distance + height / 2),
});

function doLabelsOverlap(one: PieLabel, other: PieLabel, distance: number) {
  const [from, to] = [getCenter(one, distance), getCenter(other, distance)];
  return (
    Math.abs(from.x - to.x) < (one.width + other.width) / 2 && Math.abs(from.y - to.y) < (one.height + other.height) / 2
  );
}

/** Moves overlapping labels of neighbouring slices apart along the ring. */
function spreadOverlappingLabels(labels: PieLabel[], distance: number): PieLabel[] {
  const angles = labels.map(({ angle }) => angle);
  const getLabel = (index: number) => ({ ...labels[index], angle: angles[index] }) as PieLabel;
  const isCrowded = (index: number) =>
    doLabelsOverlap(getLabel(index), getLabel((index + 1) % labels.length), distance);
  for (let round = 0; round < 90 && labels.length > 1; round += 1)
    for (const index of labels.keys())
      if (isCrowded(index)) {
        const next = (index + 1) % labels.length;
        angles[index] = (angles[index] ?? 0) - SLICE_GAP;
        angles[next] = (angles[next] ?? 0) + SLICE_GAP;
      }
  return labels.map((_, index) => getLabel(index));
}
