import type { Format } from '../rules/formats';
import { type ChartData, getTickTotal, getTotal } from '../rules/periods';

/** What a chart shows, for those who hear it: first the sums of its series, then each tick that has any. */
export function describeBars(label: string, { axisXTickFormat, axisXTickValues, stacks }: ChartData, format: Format) {
  const sums = stacks.map((stack) => [stack.name, format(getTotal(stack))].filter(Boolean).join(' '));
  const ticks = axisXTickValues.flatMap((key, tick) => {
    const total = getTickTotal(stacks, tick);
    return total !== 0 ? `${axisXTickFormat(key)}: ${format(total)}` : [];
  });
  return [label, sums.join(', '), ticks.join(', ')].filter(Boolean).join('. ');
}
