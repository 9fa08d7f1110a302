import { Text } from 'react-native';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { fontMaterialStyles, mediumFont } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface ActivityCommentActionProps {
  label: string;
  /** State of a toggle, such as "Like". */
  isActive?: boolean;
  onTap: () => void;
}

/** Small text button after the date of a comment, such as "Reply". */
export function ActivityCommentAction({ label, isActive, onTap }: ActivityCommentActionProps) {
  const theme = useThemeNative();
  const styles = useStyles();
  return (
    <TouchableRipple label={null} isOn={isActive} isRippleHidden hitSlop={12} onTap={onTap} style={styles.container}>
      <Text numberOfLines={1} style={[styles.label, isActive && { color: theme.primary }]}>
        {label}
      </Text>
    </TouchableRipple>
  );
}

const useStyles = makeStyles((theme) => ({
  container: { marginLeft: 16 },
  label: {
    ...fontMaterialStyles.textAppearanceBodySmall,
    ...mediumFont,
    color: theme.onSurfaceVariant,
  },
}));
