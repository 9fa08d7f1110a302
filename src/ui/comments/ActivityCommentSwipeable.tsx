import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useFocusNearestOnRemoval } from '@/platform/keyboardFocus';
import { ACTION_ICON_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ActivityComment, type ActivityCommentProps } from './ActivityComment';

interface ActivityCommentSwipeableProps extends ActivityCommentProps {
  /** If undefined, the comment can't be swiped. */
  onCommentDelete?: () => void;
}

/**
 * A comment with a delete button that appears on swipe. Built as a horizontal scroll view: swiping is native, and users
 * of a screen reader or keyboard can reach the button.
 */
export function ActivityCommentSwipeable({ onCommentDelete, ...comment }: ActivityCommentSwipeableProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const row = useRef<ScrollView>(null);
  const button = useRef<View>(null);
  const rememberUse = useFocusNearestOnRemoval(button);
  if (!onCommentDelete) return <ActivityComment {...comment} />;

  const remove = () => {
    rememberUse();
    row.current?.scrollTo({ x: 0 });
    onCommentDelete();
  };

  return (
    <ScrollView
      ref={row}
      horizontal
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      snapToOffsets={[0, ACTION_WIDTH]}
      decelerationRate="fast"
      contentContainerStyle={styles.content}
    >
      <View style={styles.comment}>
        <ActivityComment {...comment} />
      </View>
      <TouchableRipple
        ref={button}
        label={`${intl.formatMessage({ defaultMessage: 'Delete' })}, ${comment.userFullName}`}
        color={theme.onError}
        onTap={remove}
        style={[styles.action, { backgroundColor: theme.error }]}
      >
        <MaterialIcon name="delete" size={ACTION_ICON_SIZE_ANDROID} color={theme.onError} />
      </TouchableRipple>
    </ScrollView>
  );
}

const ACTION_WIDTH = 60;

const styles = StyleSheet.create({
  /** Full width for the comment, plus padding for the delete button. */
  content: { boxSizing: 'content-box', width: '100%', paddingRight: ACTION_WIDTH },
  comment: { width: '100%' },
  action: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: ACTION_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
