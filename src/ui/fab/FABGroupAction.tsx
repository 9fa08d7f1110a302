import { Animated, Text, View } from 'react-native';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { useTimingAnimation } from '@/ui/device/useTimingAnimation';
import { MaterialIcon, type MaterialIconName } from '@/ui/images/MaterialIcon';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

export interface FabAction {
  icon: MaterialIconName;
  label: string;
  onPress: () => void;
  isDisabled?: boolean;
}

interface FABGroupActionProps extends FabAction {
  isOpened: boolean;
  /** Milliseconds between the opening of the group and the start of this action's animation. */
  delay: number;
}

export function FABGroupAction({ icon, label, onPress, isDisabled = false, isOpened, delay }: FABGroupActionProps) {
  const theme = useThemeNative();
  const styles = useStyles();
  const color = isDisabled ? theme.onSurface38 : theme.onPrimaryContainer;

  const shown = useTimingAnimation(isOpened ? 1 : 0, isOpened ? 250 : 200, isOpened ? delay : 0);
  const scale = shown.interpolate({ inputRange: [0, 1], outputRange: [isOpened ? 0.8 : 1, 1] });
  const animatedStyle = { opacity: shown, transform: [{ scale }] };

  return (
    <View aria-hidden={!isOpened} pointerEvents={isOpened ? 'box-none' : 'none'} style={styles.row}>
      {label !== '' && (
        <Animated.View aria-hidden pointerEvents="none" style={[styles.chip, animatedStyle]}>
          <Text style={[fontMaterialStyles.textAppearanceBodyMedium, { color }]}>{label}</Text>
        </Animated.View>
      )}
      <Animated.View style={[styles.button, animatedStyle]}>
        <TouchableRipple
          label={label}
          color={theme.onPrimaryContainer}
          isRippleInFront
          isDisabled={isDisabled || !isOpened}
          onTap={() => onPress()}
          style={styles.content}
        >
          <MaterialIcon name={icon} size={24} color={color} />
        </TouchableRipple>
      </Animated.View>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', marginBottom: 16, marginRight: 8 },
  chip: {
    flexShrink: 1,
    marginRight: 16,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 12,
    backgroundColor: theme.primaryContainer,
  },
  button: { width: 40, height: 40, borderRadius: 12, backgroundColor: theme.primaryContainer, overflow: 'hidden' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
}));
