import { Text, View } from 'react-native';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { getHitSlop } from '@/ui/buttons/touchTarget';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface ChipProps {
  isChecked: boolean;
  label: string;
  onTap: (isChecked: boolean) => void;
}

/** Toggle button of a filter, such as one for a type of desks. */
export function Chip({ isChecked, label, onTap }: ChipProps) {
  const theme = useThemeNative();
  const styles = useStyles();
  return (
    <View
      style={[styles.container, isChecked && styles.checked, { height: scaleByFontScale(HEIGHT) }]}
      hitSlop={hitSlop}
    >
      <TouchableRipple
        label={null}
        role="checkbox"
        aria-checked={isChecked}
        hitSlop={hitSlop}
        color={theme.onSecondaryContainer}
        onTap={() => onTap(!isChecked)}
        style={styles.content}
      >
        {isChecked && <MaterialIcon name="done" size={18} color={theme.onSecondaryContainer} />}
        <Text numberOfLines={1} style={[styles.label, isChecked && styles.labelChecked]}>
          {label}
        </Text>
      </TouchableRipple>
    </View>
  );
}

const HEIGHT = 32;
const hitSlop = getHitSlop(HEIGHT);

const useStyles = makeStyles((theme) => ({
  container: { borderWidth: 1, borderColor: theme.outline, borderRadius: 8, overflow: 'hidden' },
  checked: { backgroundColor: theme.secondaryContainer, borderColor: theme.secondaryContainer },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 8 },
  label: { ...fontMaterialStyles.textAppearanceLabelLarge, color: theme.onSurfaceVariant },
  labelChecked: { color: theme.onSecondaryContainer },
}));
