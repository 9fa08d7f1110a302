import { View } from 'react-native';
import { ShrinkToFitText } from '@/platform/shrinkToFitText';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { LeftIconColumn } from '@/ui/rows/LeftIconColumn';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface SegmentedControlProps<Value extends string> {
  items: readonly { title: string; value: Value }[];
  selected: Value;
  onChange: (value: Value) => void;
}

/** Selects one of a few options, which are shown side by side. */
export function SegmentedControl<Value extends string>({ items, selected, onChange }: SegmentedControlProps<Value>) {
  const theme = useThemeNative();
  const styles = useStyles();

  return (
    <View style={styles.row}>
      <LeftIconColumn />
      <View role="radiogroup" style={styles.box}>
        {items.map(({ title, value }, index) => {
          const isSelected = value === selected;
          return (
            <View
              key={value}
              style={[
                styles.segment,
                { flexGrow: title.length + CHECKMARK_LENGTH },
                index < items.length - 1 && styles.divider,
                isSelected && styles.selected,
              ]}
            >
              <TouchableRipple
                label={null}
                role="radio"
                aria-checked={isSelected}
                color={theme.onSecondaryContainer}
                isRippleInFront
                onTap={() => onChange(value)}
                style={styles.content}
              >
                {isSelected && <MaterialIcon name="done" size={18} color={theme.onSurfaceVariant} />}
                <ShrinkToFitText minScale={0.6} style={[styles.title, isSelected && styles.titleSelected]}>
                  {title}
                </ShrinkToFitText>
              </TouchableRipple>
            </View>
          );
        })}
      </View>
    </View>
  );
}

/** Width of the check mark and the gaps, in characters. Options with longer titles are wider. */
const CHECKMARK_LENGTH = 5;

const useStyles = makeStyles((theme) => ({
  row: { flexDirection: 'row', paddingTop: 4, paddingBottom: 16, paddingHorizontal: 8 },
  box: {
    flex: 1,
    flexDirection: 'row',
    minHeight: 40,
    marginHorizontal: 8,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: theme.outline,
    overflow: 'hidden',
  },
  segment: { flexShrink: 1, flexBasis: 0 },
  divider: { borderRightWidth: 1, borderRightColor: theme.outline },
  selected: { backgroundColor: theme.secondaryContainer },
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 4,
  },
  title: { ...fontMaterialStyles.textAppearanceLabelLarge, color: theme.onSurface, flexShrink: 1 },
  titleSelected: { color: theme.onSecondaryContainer },
}));
