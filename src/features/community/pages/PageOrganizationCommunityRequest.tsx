import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { usePlace } from '@/data/hooks/place';
import { useLoad } from '@/data/hooks/useLoad';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useSelectorMembershipRequestByIdInRoute } from '@/data/selectors/membershipRequests';
import { useAppDispatch } from '@/data/store/hooks';
import { announce } from '@/platform/announcements';
import { SectionUserDetails } from '@/ui/contacts/SectionUserDetails';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { pageLink } from '@/ui/navigation/pageLink';
import type { PageProps } from '@/ui/navigation/screen';
import { useReplacePage } from '@/ui/navigation/useReplacePage';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyRequest } from '@/ui/pages/PageBodyRequest';
import { PageLadder } from '@/ui/pages/PageLadder';
import { fetchMembershipRequestGet } from '../api/fetchMembershipRequestGet';
import { fetchMembershipRequestReject } from '../api/fetchMembershipRequestReject';
import { MembershipRequestIntroduction } from '../sections/MembershipRequestIntroduction';
import { useRequestApproval } from '../sections/useRequestApproval';

/** Somebody who wants to join the location. An administrator lets them in or not. */
export default function PageOrganizationCommunityRequest({
  route,
}: PageProps<'/suite/organizations/:organizationId/community/requests/:membershipRequestId'>) {
  const { organizationId, membershipRequestId } = route.params;
  useTrackAmplitudePageOpenEvent('Community Request Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const replacePage = useReplacePage();
  const { isAdmin } = usePlace();
  const load = useLoad(fetchMembershipRequestGet, { membershipRequestId });
  const membershipRequest = useSelectorMembershipRequestByIdInRoute();
  const requestsHref = pageLink(
    '/suite/organizations/:organizationId/community',
    { organizationId },
    { tab: 'requests' },
  );

  const approve = useSubmit(useRequestApproval(), {
    onSuccess: ({ payload: { membership } }) => {
      announce(intl.formatMessage({ defaultMessage: 'Request approved.' }));
      replacePage(
        pageLink('/suite/organizations/:organizationId/community/users/:membershipSelectedId', {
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
        <PageLadder
          load={load}
          record={membershipRequest}
          hasAccess={isAdmin}
          missingText={intl.formatMessage({
            id: 'suite-page-organization-community-request-not-found',
            defaultMessage: 'The request is missing or the member is already in the location.',
          })}
          missingHref={requestsHref}
          failedText={intl.formatMessage({
            id: 'suite-page-organization-community-request-failure',
            defaultMessage: "Couldn't show request. Check the internet and try again.",
          })}
        >
          {(shown) => (
            <PageBodyRequest
              decision={
                shown.user?.restricted || shown.user?.blocked
                  ? undefined
                  : { approve: () => approve.submit(shown), reject: reject.submit }
              }
            >
              <SectionUserDetails
                user={shown.user}
                introduction={<MembershipRequestIntroduction membershipRequest={shown} />}
              />
            </PageBodyRequest>
          )}
        </PageLadder>
      )}
    </>
  );
}
