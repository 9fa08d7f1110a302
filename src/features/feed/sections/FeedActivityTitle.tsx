import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Activity } from '@/data/records/activity';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { ActionLink } from '@/ui/buttons/ActionLink';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { ActionButtonContextMenu } from '@/ui/headers/ActionButtonContextMenu';
import { UserPhoto } from '@/ui/images/UserPhoto';
import { getCommunityMemberOrProfilePathname } from '@/ui/navigation/memberPageLink';
import { RowLabelContext } from '@/ui/rows/RowLabelContext';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getActivityLink } from '../rules/links';
import { FEED_ACTIVITY_PADDING_HORIZONTAL, FEED_TITLE_USER_PHOTO_DIAMETER } from './feedSizes';
import { useActivityActions } from './useActivityActions';

interface FeedActivityTitleProps {
  activity: Activity;
  dateFormatted: string;
  /** Whether this is on the page of the post, which has the menu in its header. */
  isOnPage: boolean;
}

/** The author and date of a post. In lists, it links to the post and contains its menu. */
export function FeedActivityTitle({ activity, dateFormatted, isOnPage }: FeedActivityTitleProps) {
  const { user, membershipRef, organizationRef: organizationId } = activity;
  const intl = useIntl();
  const theme = useThemeNative();
  const styles = useStyles();
  const { isAdmin } = useOrganizationContext();
  const { share, edit, pin, report, remove } = useActivityActions(activity);
  const userFullName = getUserFullNameOrDeleted({ intl, user });
  const userHref = getCommunityMemberOrProfilePathname({
    isAdmin,
    membershipId: membershipRef,
    organizationId,
    userId: user?.id,
  });

  return (
    <View style={[styles.row, isOnPage && styles.rowOnPage]}>
      {!isOnPage && (
        <TouchableRipple
          label={dateFormatted}
          role="link"
          href={getActivityLink(activity)}
          isRippleHidden
          style={StyleSheet.absoluteFill}
        />
      )}
      <UserPhoto
        diameter={FEED_TITLE_USER_PHOTO_DIAMETER}
        href={userHref}
        userFullName={userFullName}
        userPhotoUrl={user?.photoUrl}
      />
      <View style={styles.texts}>
        <ActionLink numberOfLines={1} href={userHref} style={styles.name}>
          {userFullName}
        </ActionLink>
        <View aria-hidden={!isOnPage} style={styles.date}>
          <Text style={styles.dateText}>{dateFormatted}</Text>
        </View>
      </View>
      {!isOnPage && (
        <RowLabelContext value={userFullName}>
          <ActionButtonContextMenu
            buttons={[...share, ...edit, ...pin, ...report, ...remove]}
            color={theme.onSurfaceVariant}
          />
        </RowLabelContext>
      )}
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: FEED_TITLE_USER_PHOTO_DIAMETER,
    paddingLeft: FEED_ACTIVITY_PADDING_HORIZONTAL,
  },
  rowOnPage: { paddingRight: FEED_ACTIVITY_PADDING_HORIZONTAL },
  /** Passes taps beside the name to the link below. */
  texts: { flex: 1, marginLeft: 8, pointerEvents: 'box-none' },
  name: { ...fontMaterialStyles.textAppearanceBodyLarge, alignSelf: 'flex-start', maxWidth: '100%' },
  date: { pointerEvents: 'none' },
  dateText: { ...fontMaterialStyles.textAppearanceBodySmall, color: theme.onSurfaceVariant },
}));
