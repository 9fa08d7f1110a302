import { Text } from 'react-native';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { getHitSlop } from '@/ui/buttons/touchTarget';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

interface DayAvailabilityButtonProps {
  isChecked: boolean;
  /** First letter of the weekday. */
  label: string;
  /** Accessibility label. */
  name: string;
  onTap: (isChecked: boolean) => void;
}

/** Toggle button for a weekday. */
export function DayAvailabilityButton({ isChecked, label, name, onTap }: DayAvailabilityButtonProps) {
  const styles = useStyles();
  return (
    <TouchableRipple
      label={name}
      role="checkbox"
      aria-checked={isChecked}
      isRippleHidden
      hitSlop={getHitSlop(WEEK_DAY_BUTTON_SIZE)}
      onTap={() => onTap(!isChecked)}
      style={[styles.circle, isChecked && styles.circleChecked]}
    >
      <Text maxFontSizeMultiplier={1.3} style={[styles.label, isChecked && styles.labelChecked]}>
        {label}
      </Text>
    </TouchableRipple>
  );
}

const WEEK_DAY_BUTTON_SIZE = 34;

const useStyles = makeStyles((theme) => ({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: WEEK_DAY_BUTTON_SIZE,
    height: WEEK_DAY_BUTTON_SIZE,
    borderRadius: WEEK_DAY_BUTTON_SIZE / 2,
    borderWidth: 1,
    borderColor: theme.outline,
    backgroundColor: theme.surface,
  },
  circleChecked: { borderColor: theme.primaryContainer, backgroundColor: theme.primaryContainer },
  label: { ...fontMaterialStyles.textAppearanceBodyLarge, color: theme.onSurface },
  labelChecked: { color: theme.onPrimaryContainer },
}));
