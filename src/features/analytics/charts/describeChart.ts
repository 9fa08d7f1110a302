import type { FormatValue } from '../rules/formats';
import { type ChartData, getStackTotal, getTickTotal } from '../rules/periods';

/**
 * Returns the accessibility label of a bar chart: the total of each series, and the total of each tick that isn't 0.
 */
export function describeBars(
  label: string,
  { axisXTickFormat, axisXTickValues, stacks }: ChartData,
  format: FormatValue,
) {
  const sums = stacks.map((stack) => [stack.name, format(getStackTotal(stack))].filter(Boolean).join(' '));
  const ticks = axisXTickValues.flatMap((key, tick) => {
    const total = getTickTotal(stacks, tick);
    return total !== 0 ? `${axisXTickFormat(key)}: ${format(total)}` : [];
  });
  return [label, sums.join(', '), ticks.join(', ')].filter(Boolean).join('. ');
}
