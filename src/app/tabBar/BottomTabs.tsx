import { TabActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  useSelectorChatsBadge,
  useSelectorIsNotificationsBadge,
  useSelectorLocationsBadge,
} from '@/data/selectors/badges';
import { useSelectorMembershipIsAdminInNetwork } from '@/data/selectors/memberships';
import { useSelectorNetwork } from '@/data/selectors/network';
import { useKeyboardHeight } from '@/platform/keyboard';
import type { TabName } from '@/ui/navigation/pages';
import { makeStyles } from '@/ui/theme/makeStyles';
import { Tab } from './Tab';

/** Tab bar. The first page of each tab renders its own tab bar, with that tab selected. */
export function BottomTabs({ tab: ownTab }: { tab: TabName }) {
  const intl = useIntl();
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const isKeyboardOpen = useKeyboardHeight(isFocused) > 0;
  const styles = useStyles();
  const { chatsEnabled } = useSelectorNetwork();
  const isAdmin = useSelectorMembershipIsAdminInNetwork();
  const locationsBadge = useSelectorLocationsBadge();
  const chatsBadge = useSelectorChatsBadge();
  const isNotificationsBadge = useSelectorIsNotificationsBadge();

  const getTabProps = (tab: TabName) => ({
    selected: isFocused && tab === ownTab,
    onPress: () => navigation.dispatch(TabActions.jumpTo(tab)),
  });

  if (isKeyboardOpen) return null;
  return (
    <View
      role="tablist"
      style={[
        styles.bar,
        { paddingLeft: insets.left, paddingRight: insets.right, paddingBottom: Math.max(16, insets.bottom) },
      ]}
    >
      <Tab
        {...getTabProps('TabLocations')}
        iconName="list"
        label={intl.formatMessage({ defaultMessage: 'Locations' })}
        badgeLabel={locationsBadge}
      />
      {chatsEnabled && (
        <Tab
          {...getTabProps('TabChats')}
          iconName="chat-bubble-outline"
          label={intl.formatMessage({ defaultMessage: 'Chats' })}
          badgeLabel={chatsBadge}
        />
      )}
      {isAdmin && (
        <Tab
          {...getTabProps('TabNotifications')}
          iconName="notifications"
          label={intl.formatMessage({ defaultMessage: 'Notifications' })}
          isBadgeDot={isNotificationsBadge}
        />
      )}
      <Tab
        {...getTabProps('TabAccount')}
        iconName="account-circle"
        label={intl.formatMessage({ defaultMessage: 'Account' })}
      />
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  bar: { flexDirection: 'row', paddingTop: 12, backgroundColor: theme.surface },
}));
