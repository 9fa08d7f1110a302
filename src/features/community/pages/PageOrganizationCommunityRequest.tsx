import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useSelectorMembershipRequestInRoute } from '@/data/selectors/membershipRequests';
import { useAppDispatch } from '@/data/store/hooks';
import { announce } from '@/platform/announcements';
import { SectionUserDetails } from '@/ui/contacts/SectionUserDetails';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/createScreen';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useReplacePage } from '@/ui/navigation/useReplacePage';
import { PageBodyApprovalRequest } from '@/ui/pages/PageBodyApprovalRequest';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { fetchMembershipRequestGet } from '../api/fetchMembershipRequestGet';
import { fetchMembershipRequestReject } from '../api/fetchMembershipRequestReject';
import { MembershipRequestIntroduction } from '../sections/MembershipRequestIntroduction';
import { useApproveMembershipRequest } from '../sections/useApproveMembershipRequest';

/** A request to join the location, which an administrator can approve or reject. */
export default function PageOrganizationCommunityRequest({
  route,
}: PageProps<'/suite/organizations/:organizationId/community/requests/:membershipRequestId'>) {
  const { organizationId, membershipRequestId } = route.params;
  useTrackAmplitudePageOpenEvent('Community Request Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const replacePage = useReplacePage();
  const { isAdmin } = useOrganizationContext();
  const load = useLoad(fetchMembershipRequestGet, { membershipRequestId });
  const membershipRequest = useSelectorMembershipRequestInRoute();
  const requestsHref = getPageLink(
    '/suite/organizations/:organizationId/community',
    { organizationId },
    { tab: 'requests' },
  );

  const approve = useSubmit(useApproveMembershipRequest(), {
    onSuccess: ({ payload: { membership } }) => {
      announce(intl.formatMessage({ defaultMessage: 'Request approved.' }));
      replacePage(
        getPageLink('/suite/organizations/:organizationId/community/users/:membershipSelectedId', {
          organizationId,
          membershipSelectedId: membership.id,
        }),
      );
    },
  });
  const reject = useSubmit(() => dispatch(fetchMembershipRequestReject({ membershipRequestId })), {
    onSuccess: () => {
      announce(intl.formatMessage({ defaultMessage: 'Request rejected.' }));
      replacePage(requestsHref);
    },
  });

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'New Request' })} />
      {approve.isSubmitting || reject.isSubmitting ? (
        <PageBodyLoading />
      ) : (
        <PageLoadGate
          load={load}
          record={membershipRequest}
          hasAccess={isAdmin}
          notFoundText={intl.formatMessage({
            id: 'suite-page-organization-community-request-not-found',
            defaultMessage: 'The request is missing or the member is already in the location.',
          })}
          notFoundReturnHref={requestsHref}
          connectionErrorText={intl.formatMessage({
            id: 'suite-page-organization-community-request-failure',
            defaultMessage: "Couldn't show request. Check the internet and try again.",
          })}
        >
          {(shown) => (
            <PageBodyApprovalRequest
              actions={
                shown.user?.restricted || shown.user?.blocked
                  ? undefined
                  : { approve: () => approve.submit(shown), reject: reject.submit }
              }
            >
              <SectionUserDetails
                user={shown.user}
                introduction={<MembershipRequestIntroduction membershipRequest={shown} />}
              />
            </PageBodyApprovalRequest>
          )}
        </PageLoadGate>
      )}
    </>
  );
}
