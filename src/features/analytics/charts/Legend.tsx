import { StyleSheet, View } from 'react-native';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getChartColor } from './chartLayout';
import { LegendItem } from './LegendItem';

interface LegendProps {
  /** In the order of the colours. */
  names: (string | undefined)[];
  /** Of a column beside the chart; without it the legend stands below. */
  width?: number;
}

/** What the colours of a chart stand for. One that has no names has no legend. */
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
