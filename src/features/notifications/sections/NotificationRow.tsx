import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';
import { useNow } from '@/data/hooks/useClock';
import type { Notification } from '@/data/records/notification';
import { ActionLink } from '@/ui/buttons/ActionLink';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { ActivityComment } from '@/ui/comments/ActivityComment';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { describeNotification } from './describeNotification';
import { useNotificationActor } from './useNotificationActor';

/**
 * Row with a notification. A tap opens the related page. A tap on the name or photo opens the profile of the user who
 * caused the notification.
 */
export function NotificationRow({ notification }: { notification: Notification }) {
  const intl = useIntl();
  const navigation = useNavigation();
  const now = useNow();
  const actor = useNotificationActor(notification);
  const description = describeNotification(notification, { intl, navigation, now });
  if (!description) return null;

  const { text, ...target } = description;
  // The texts in the row are links themselves, so screen readers and the keyboard skip the row.
  return (
    <TouchableRipple label={null} {...target} role="none" accessible={false} tabIndex={-1} style={styles.row}>
      <ActivityComment
        {...actor}
        date={notification.createDate}
        text={text}
        renderText={(part) => (
          <ActionLink {...target} role="link">
            {part}
          </ActionLink>
        )}
      />
    </TouchableRipple>
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: 16, paddingVertical: 12 } });
