import { useIntl } from 'react-intl';
import { ADMIN_ROLE_TYPE } from '@/data/records/membership';
import {
  NOTIFICATION_TYPE_COMPANY_PLAN_PURCHASED,
  NOTIFICATION_TYPE_GCAL_EVENT_RECURRING_SYNC_FAILED,
  NOTIFICATION_TYPE_GCAL_EVENT_SYNC_FAILED,
  NOTIFICATION_TYPE_GOOGLE_DISCONNECTED,
  NOTIFICATION_TYPE_MAILCHIMP_DISCONNECTED,
  NOTIFICATION_TYPE_MEMBERSHIP_PLAN_PURCHASED,
  NOTIFICATION_TYPE_ROOM_GCAL_DISCONNECTED,
  type Notification,
  type NotificationType,
} from '@/data/records/notification';
import { selectViewerMembership } from '@/data/selectors/memberships';
import { useAppSelector } from '@/data/store/hooks';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { ServiceLogo } from '@/features/integrations/logos/ServiceLogo';
import type { ActivityCommentProps } from '@/ui/comments/ActivityComment';
import { FEED_COMMENT_USER_PHOTO_DIAMETER } from '@/ui/comments/commentSizes';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { getCommunityMemberOrProfilePathname } from '@/ui/navigation/memberPageLink';

type Actor = Pick<ActivityCommentProps, 'userFullName' | 'userHref' | 'userIcon' | 'userPhotoUrl'>;

const googleCalendarActor: Actor = {
  userFullName: 'Google Calendar',
  userIcon: <ServiceLogo service="GOOGLE" size={FEED_COMMENT_USER_PHOTO_DIAMETER} />,
};

const serviceActors: Partial<Record<NotificationType, Actor>> = {
  [NOTIFICATION_TYPE_GCAL_EVENT_RECURRING_SYNC_FAILED]: googleCalendarActor,
  [NOTIFICATION_TYPE_GCAL_EVENT_SYNC_FAILED]: googleCalendarActor,
  [NOTIFICATION_TYPE_GOOGLE_DISCONNECTED]: googleCalendarActor,
  [NOTIFICATION_TYPE_ROOM_GCAL_DISCONNECTED]: googleCalendarActor,
  [NOTIFICATION_TYPE_MAILCHIMP_DISCONNECTED]: {
    userFullName: 'Mailchimp',
    userIcon: <ServiceLogo service="MAILCHIMP" size={FEED_COMMENT_USER_PHOTO_DIAMETER} />,
  },
};

/** Returns who caused a notification: a third-party service, a company or a member. */
export function useNotificationActor(notification: Notification): Actor {
  const intl = useIntl();
  const { company, membership, organization, type, user } = notification;
  const isAdmin = useAppSelector(
    (state) => selectViewerMembership(state, membership?.organizationRef)?.roleType === ADMIN_ROLE_TYPE,
  );

  const service = serviceActors[type];
  if (service) return service;
  if (isByCompany(notification))
    return {
      userFullName: company?.title ?? intl.formatMessage({ defaultMessage: 'Deleted Company' }),
      userHref:
        company &&
        getPageLink('/suite/organizations/:organizationId/community/companies/:companyId', {
          organizationId: organization.id,
          companyId: company.id,
        }),
    };
  return {
    userFullName: getUserFullNameOrDeleted({ intl, user }),
    userHref: getCommunityMemberOrProfilePathname({
      isAdmin,
      // The row already links to the member, so the name links to the user's profile.
      membershipId: type === NOTIFICATION_TYPE_MEMBERSHIP_PLAN_PURCHASED ? undefined : membership?.id,
      organizationId: membership?.organizationRef,
      userId: user?.id,
    }),
    userPhotoUrl: user?.photoUrl,
  };
}

const isByCompany = (notification: Notification) =>
  notification.type === NOTIFICATION_TYPE_COMPANY_PLAN_PURCHASED ||
  ('invoice' in notification && Boolean(notification.invoice.companyRef));
