import { Path, Text } from 'react-native-svg';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import type { BarGeometry } from './barGeometry';
import { getChartFont, getTextWidth } from './chartText';

interface BarTooltipProps {
  geometry: BarGeometry;
  /** Position of the arrow. */
  x: number;
  y: number;
  text: string;
}

const POINTER_SIZE = 5;

/** Tooltip above a segment of a bar. Stays within the chart. */
export function BarTooltip({ geometry, x, y, text }: BarTooltipProps) {
  const theme = useThemeNative();
  const font = getChartFont(fontMaterialStyles.textAppearanceBodySmall);
  const half = getTextWidth(text, font.fontSize) / 2 + 8;
  const height = font.fontSize + 8;
  const center = Math.min(Math.max(x, half + 1), geometry.width - half - 1);
  const bottom = Math.max(y - POINTER_SIZE, height + 1);
  const pointerX = Math.min(Math.max(x, center - half + POINTER_SIZE), center + half - POINTER_SIZE);

  return (
    <>
      <Path
        d={`M${center - half},${bottom - height}H${center + half}V${bottom}H${pointerX + POINTER_SIZE}L${pointerX},${bottom + POINTER_SIZE}L${pointerX - POINTER_SIZE},${bottom}H${center - half}Z`}
        fill={theme.surface}
        stroke={theme.outline}
        strokeWidth={1}
      />
      <Text
        {...font}
        x={center}
        y={bottom - height / 2 + font.fontSize / 3}
        textAnchor="middle"
        fill={theme.onBackground}
      >
        {text}
      </Text>
    </>
  );
}
