import { useIntl } from 'react-intl';
import { Text, View } from 'react-native';
import { formatPercent } from '@/data/texts/numbers';
import { Slider } from '@/platform/slider';
import { RowIconLeft, type RowIconLeftProps } from '@/ui/rows/RowIconLeft';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface ListItemSliderProps extends Pick<RowIconLeftProps, 'iconLeftNameAndroid'> {
  label: string;
  /** In percent. */
  value: number;
  onChange: (value: number) => void;
  isDisabled?: boolean;
}

export function ListItemSlider({ label, value, onChange, isDisabled = false, ...iconLeftProps }: ListItemSliderProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const styles = useStyles();

  return (
    <View style={styles.row}>
      <RowIconLeft {...iconLeftProps} />
      <View style={styles.column}>
        <Text numberOfLines={1} style={[styles.label, isDisabled && styles.labelDisabled]}>
          {label}
        </Text>
        <View style={styles.line}>
          <View style={styles.slider}>
            <Slider label={label} value={value} color={theme.primary} isDisabled={isDisabled} onChange={onChange} />
          </View>
          <Text style={styles.value}>{formatPercent(intl, value)}</Text>
        </View>
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  row: { flexDirection: 'row', minHeight: 64, paddingHorizontal: 8, paddingTop: 8 },
  column: { flex: 1, paddingHorizontal: 8 },
  label: { ...fontMaterialStyles.textAppearanceBodyLarge, color: theme.onBackground, minHeight: 28 },
  labelDisabled: { color: theme.onSurface38 },
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 28 },
  slider: { flex: 1 },
  value: {
    ...fontMaterialStyles.textAppearanceLabelSmall,
    color: theme.onSurfaceVariant,
    minWidth: 32,
    textAlign: 'center',
  },
}));
