import { useIntl } from 'react-intl';
import { Pressable, View } from 'react-native';
import { getRoleProps } from '@/platform/controlRole';
import { ShrinkToFitText } from '@/platform/shrinkToFitText';
import { MaterialIcon, type MaterialIconName } from '@/ui/images/MaterialIcon';
import { BadgeNumber } from '@/ui/text/BadgeNumber';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { SelectedTabBackground } from './SelectedTabBackground';

interface TabProps {
  iconName: MaterialIconName;
  label: string;
  selected: boolean;
  onPress: () => void;
  /** Number of unread items. */
  badgeLabel?: number;
  isBadgeDot?: boolean;
}

export function Tab({ iconName, label, selected, onPress, badgeLabel = 0, isBadgeDot = false }: TabProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const styles = useStyles();
  const news = badgeLabel || (isBadgeDot && intl.formatMessage({ defaultMessage: 'New' }));
  const spokenLabel = news ? `${label}, ${news}` : label;
  return (
    <Pressable
      {...getRoleProps('tab')}
      aria-selected={selected}
      aria-label={spokenLabel}
      onPress={onPress}
      style={styles.tab}
    >
      <View style={styles.pill}>
        {selected && <SelectedTabBackground />}
        <MaterialIcon
          name={iconName}
          size={24}
          color={selected ? theme.onSecondaryContainer : theme.onSurfaceVariant}
        />
        {badgeLabel > 0 && <BadgeNumber label={badgeLabel} size={16} style={styles.badge} />}
        {isBadgeDot && <View style={[styles.badge, styles.dot]} />}
      </View>
      <ShrinkToFitText style={styles.label}>{label}</ShrinkToFitText>
    </Pressable>
  );
}

const useStyles = makeStyles((theme) => ({
  tab: { flex: 1, alignItems: 'center' },
  pill: { width: 64, height: 32, borderRadius: 16, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  badge: { position: 'absolute', right: 16, top: 0 },
  dot: { top: 2, width: 6, height: 6, borderRadius: 3, backgroundColor: theme.error },
  label: {
    ...fontMaterialStyles.textAppearanceBodySmall,
    // Makes long labels fit, such as "Benachrichtigungen" on small phones.
    letterSpacing: 0,
    color: theme.onBackground,
    textAlign: 'center',
    marginHorizontal: 2,
    marginTop: 4,
  },
}));
