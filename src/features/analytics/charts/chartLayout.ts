import type { ThemeNative } from '@/ui/theme/themeNative';

/**
 * Creates a function that returns the width of a chart in a row: as many charts are side by side as fit with at least
 * `minWidth`.
 */
const createChartWidthGetter = (minWidth: number) => (rowWidth: number) =>
  rowWidth <= minWidth ? rowWidth : rowWidth / Math.trunc(rowWidth / minWidth);

export const getChartMediumWidth = createChartWidthGetter(540);
export const getChartSmallWidth = createChartWidthGetter(360);

const chartColors = ['#1e88e5', '#4ECDE6', '#5BB974', '#FCC934', '#F5A623', '#FF63B8'] as const;

/** Returns the colour of a series. The seventh colour is reserved for "Other", and the colours repeat after it. */
export const getChartColor = (theme: ThemeNative, index: number): string =>
  index === chartColors.length
    ? theme.surfaceVariant
    : (chartColors[(index < chartColors.length ? index : index - 1) % chartColors.length] as string);
