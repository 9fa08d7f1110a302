import { useIntl } from 'react-intl';
import { hasMembershipRoleFeedPostPermission } from '@/data/access/access';
import { alertSuccess } from '@/data/errors/errors';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Activity } from '@/data/records/activity';
import { useAppDispatch } from '@/data/store/hooks';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import { useShareButton } from '@/ui/headers/useShareButton';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchActivityDelete } from '../api/fetchActivityDelete';
import { fetchActivityPin, fetchActivityUnpin } from '../api/fetchActivityPin';
import { fetchFeedActivityReport } from '../api/fetchFeedActivityReport';
import { getActivityLink } from '../rules/links';

/**
 * Returns the buttons for a post. Each is an array, which is empty if the user isn't allowed to do that. While a post
 * is being deleted, `activity` is already undefined. It is restored if the request fails.
 */
export function useActivityActions(activity: Activity | undefined, onDeleted?: () => void) {
  const { id: activityId = '', organizationRef: organizationId = '', isPinned } = activity ?? {};
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const getShareButton = useShareButton();
  const { isAdmin, organization, roleType, userRef } = useOrganizationContext();
  const isAuthor = userRef !== undefined && userRef === activity?.userRef;

  const pinning = useSubmit(() => dispatch((isPinned ? fetchActivityUnpin : fetchActivityPin)({ activityId })));
  const reporting = useConfirmedSubmit(
    {
      title: intl.formatMessage({ defaultMessage: 'Report Feed Post' }),
      text: intl.formatMessage({
        defaultMessage:
          'We do not tolerate offensive or objectionable content, such as nudity, violence, harassment or discrimination. Do you want to report this content to administrators?',
      }),
    },
    async () => {
      await fetchFeedActivityReport({ activityId });
      alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Reported successfully' }) });
    },
  );
  const deleting = useConfirmedSubmit(
    {
      title: intl.formatMessage({
        id: 'alert-confirmation-stream-delete-activity-title',
        defaultMessage: 'Delete Post',
      }),
      text: intl.formatMessage({
        id: 'alert-confirmation-stream-delete-activity-text',
        defaultMessage: 'Are you sure you want to delete post?',
      }),
    },
    () => dispatch(fetchActivityDelete({ activityId })),
    onDeleted,
  );

  const isIdle = !deleting.isSubmitting;
  const offer = (isOffered: boolean, button: HeaderButton) => (activity && isOffered ? [button] : []);
  return {
    isDeleting: deleting.isSubmitting,
    share: offer(
      true,
      getShareButton({
        href: activity ? getActivityLink(activity) : '',
        eventName: 'Feed Activity Share Tapped',
        ids: { activityId, organizationId },
      }),
    ),
    edit: offer(isAuthor && hasMembershipRoleFeedPostPermission(roleType, organization), {
      label: intl.formatMessage({ defaultMessage: 'Edit' }),
      enabled: isIdle,
      onTap: () => activity && navigation.navigate('ModalOrganizationFeedActivityEdit', { activity }),
    }),
    pin: offer(isAdmin, {
      label: isPinned ? intl.formatMessage({ defaultMessage: 'Unpin' }) : intl.formatMessage({ defaultMessage: 'Pin' }),
      enabled: !pinning.isSubmitting,
      onTap: pinning.submit,
    }),
    report: offer(userRef !== undefined, {
      label: intl.formatMessage({ defaultMessage: 'Report' }),
      enabled: isIdle,
      isLoading: reporting.isSubmitting,
      onTap: reporting.submit,
    }),
    remove: offer(isAuthor || isAdmin, {
      label: intl.formatMessage({ defaultMessage: 'Delete' }),
      isDestructive: true,
      enabled: isIdle,
      onTap: deleting.submit,
    }),
  };
}
