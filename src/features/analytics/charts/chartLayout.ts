import type { ThemeNative } from '@/ui/theme/themeNative';

/** As many charts to a row as fit with their full width. */
const createRowWidthGetter = (chartWidth: number) => (rowWidth: number) =>
  rowWidth <= chartWidth ? rowWidth : rowWidth / Math.trunc(rowWidth / chartWidth);

export const getChartMediumWidth = createRowWidthGetter(540);
export const getChartSmallWidth = createRowWidthGetter(360);

const chartColors = ['#1e88e5', '#4ECDE6', '#5BB974', '#FCC934', '#F5A623', '#FF63B8'] as const;

/** The seventh is that of "Other"; those after it begin again with the first. */
export const getChartColor = (theme: ThemeNative, index: number): string =>
  index === chartColors.length
    ? theme.surfaceVariant
    : (chartColors[(index < chartColors.length ? index : index - 1) % chartColors.length] as string);
