import { StyleSheet, View } from 'react-native';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getChartColor } from './chartLayout';
import { LegendItem } from './LegendItem';

interface LegendProps {
  /** Names of the series, in the order of the colours. */
  names: (string | undefined)[];
  /** Width of the legend if it is beside the chart. Undefined if it is below. */
  width?: number;
}

/** Legend of a chart. Hidden if the series have no names. */
export function Legend({ names, width }: LegendProps) {
  const theme = useThemeNative();
  if (!names.some(Boolean)) return null;
  return (
    <View style={width ? [styles.beside, { width }] : styles.below}>
      {names.map((name = '', index) => {
        const color = getChartColor(theme, index);
        return <LegendItem key={`${color} ${name}`} color={color} label={name} />;
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  beside: { gap: 8, paddingTop: 32, paddingBottom: 16, paddingHorizontal: 8 },
  below: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 8, padding: 16 },
});
