import { useIntl } from 'react-intl';
import { ActivityIndicator, Text, View } from 'react-native';
import { getLockStatus, type LockState } from '@/features/doors/rules/getLockStatus';
import { ACTION_ICON_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { useAnnouncementOnChange } from '@/ui/device/useAnnouncement';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { CardViewAndroid } from '@/ui/sections/CardViewAndroid';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface ButtonLockProps extends LockState {
  label: string;
  onTap: () => void;
}

export function ButtonLock({ label, onTap, ...lock }: ButtonLockProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const styles = useStyles();
  const { isOnline, isLockedDown, isUnlocking, isUnlocked } = lock;
  const status = getLockStatus({ intl, ...lock });
  useAnnouncementOnChange(`${label}: ${status}`);
  const isDisabled = isLockedDown || !isOnline;
  const color = isDisabled ? theme.onSurface38 : theme.onBackground;

  const renderIcon = () => {
    if (isUnlocking) return <ActivityIndicator aria-hidden size="small" color={theme.onBackground} />;
    if (isUnlocked) return <MaterialIcon name="lock-open" size={ACTION_ICON_SIZE_ANDROID} color={theme.primary} />;
    const iconColor = isDisabled ? theme.onSurface38 : theme.onSurfaceVariant;
    return <MaterialIcon name="lock" size={ACTION_ICON_SIZE_ANDROID} color={iconColor} />;
  };

  return (
    <CardViewAndroid isDisabled={isDisabled} style={styles.card}>
      <TouchableRipple
        label={null}
        onTap={onTap}
        isDisabled={isDisabled}
        isLoading={isUnlocking}
        style={styles.content}
      >
        <View style={styles.icon}>{renderIcon()}</View>
        <Text numberOfLines={1} style={[styles.status, { color: isUnlocked ? theme.primary : color }]}>
          {status}
        </Text>
        <Text numberOfLines={1} style={[styles.name, { color }]}>
          {label}
        </Text>
      </TouchableRipple>
    </CardViewAndroid>
  );
}

const useStyles = makeStyles(() => ({
  card: { margin: 4 },
  content: { padding: 12 },
  icon: { height: 32, marginLeft: -3, alignItems: 'flex-start', justifyContent: 'center', marginBottom: 8 },
  status: fontMaterialStyles.textAppearanceLabelSmall,
  name: fontMaterialStyles.textAppearanceBodyLarge,
}));
