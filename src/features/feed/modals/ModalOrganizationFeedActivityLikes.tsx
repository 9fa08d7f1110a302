import { useIntl } from 'react-intl';
import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import type { Activity } from '@/data/records/activity';
import { selectViewerMembership } from '@/data/selectors/memberships';
import { useAppSelector } from '@/data/store/hooks';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { getCommunityMemberOrProfilePathname } from '@/ui/navigation/memberPageLink';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';
import { BUTTON_FULL_WITH_PHOTO_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';
import { fetchLikesGet } from '../api/fetchLikesGet';
import { getSortedFeedReactions } from '../rules/order';

export default function ModalOrganizationFeedActivityLikes({ route }: ModalProps<{ activity: Activity }>) {
  const { id: activityId, organizationRef: organizationId } = route.params.activity;
  const intl = useIntl();
  const close = useCloseScreen();
  const membership = useAppSelector((state) => selectViewerMembership(state, organizationId));
  const { response: likes = [], ...load } = useLatestResponse(
    async (of) => getSortedFeedReactions(await fetchLikesGet(of)),
    { activityId },
  );

  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({
          id: 'suite-modal-organization-stream-activity-likes-title',
          defaultMessage: 'Likes',
        })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      <SectionGroupFlatList
        items={likes}
        rowHeight={BUTTON_FULL_WITH_PHOTO_HEIGHT}
        renderRow={({ item: { user, userRef, membershipRef } }) => (
          <ButtonFullWithPhoto
            label={getUserFullNameOrDeleted({ intl, user })}
            photoUrl={user?.photoUrl}
            href={getCommunityMemberOrProfilePathname({
              isAdmin: isMembershipRoleTypeAdmin(membership?.roleType),
              membershipId: membershipRef,
              organizationId,
              userId: userRef,
            })}
          />
        )}
        ListEmptyComponent={
          <PageLoadGate
            load={load}
            record={[]}
            connectionErrorText={intl.formatMessage({
              id: 'suite-modal-organization-stream-activity-get-failure',
              defaultMessage: "Couldn't show likes. Check internet connection.",
            })}
          >
            {() => (
              <PageBodyNoData
                text={intl.formatMessage({
                  id: 'suite-modal-organization-stream-activity-likes-no-likes',
                  defaultMessage: 'No Likes',
                })}
              />
            )}
          </PageLoadGate>
        }
      />
    </>
  );
}
