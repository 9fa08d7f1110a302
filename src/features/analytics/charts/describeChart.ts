import type { FormatValue } from '../rules/formats';
import { type ChartData, getStackTotal, getTickTotal } from '../rules/periods';

/** What a chart shows, for those who hear it: first the sums of its series, then each tick that has any. */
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
