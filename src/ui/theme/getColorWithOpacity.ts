import { processColor } from 'react-native';

/** Any colour text with its opacity replaced, as "rgba(…)". */
export function getColorWithOpacity(color: string, opacity: number): string {
  const argb = Number(processColor(color)) >>> 0;
  return `rgba(${(argb >> 16) & 255}, ${(argb >> 8) & 255}, ${argb & 255}, ${opacity})`;
}
