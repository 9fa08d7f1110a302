import { processColor } from 'react-native';

/** Returns the colour with another opacity, as "rgba(…)". Accepts any colour format of React Native. */
export function getColorWithOpacity(color: string, opacity: number): string {
  const argb = Number(processColor(color)) >>> 0;
  return `rgba(${(argb >> 16) & 255}, ${(argb >> 8) & 255}, ${argb & 255}, ${opacity})`;
}
