import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useSelectorVisitRequestInRoute } from '@/data/selectors/visitors';
import { useAppDispatch } from '@/data/store/hooks';
import { announce } from '@/platform/announcements';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/createScreen';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { useReplacePage } from '@/ui/navigation/useReplacePage';
import { PageBodyApprovalRequest } from '@/ui/pages/PageBodyApprovalRequest';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { fetchRequestApprove } from '../api/fetchRequestApprove';
import { fetchRequestGet } from '../api/fetchRequestGet';
import { fetchRequestReject } from '../api/fetchRequestReject';
import { SectionHostOfVisit } from '../sections/SectionHost';
import { SectionVisitor } from '../sections/SectionVisitor';

type Props = PageProps<'/suite/organizations/:organizationId/visitors/requests/:visitRequestId'>;

/** The request of a visitor at the reception. The host can approve or reject it; administrators can only see it. */
export default function PageOrganizationVisitorsRequest({ route }: Props) {
  const { organizationId, visitRequestId } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const replacePage = useReplacePage();
  const { isAdmin, userRef } = useOrganizationContext();
  const request = useSelectorVisitRequestInRoute();
  const load = useLoad(fetchRequestGet, { visitRequestId });

  const approval = useSubmit(() => dispatch(fetchRequestApprove({ visitRequestId })), {
    onSuccess: ({ payload }) => {
      announce(intl.formatMessage({ defaultMessage: 'Request approved.' }));
      const { id: visitId } = payload.visit;
      replacePage(getPageLink('/suite/organizations/:organizationId/visitors/:visitId', { organizationId, visitId }));
    },
  });
  const rejection = useSubmit(() => dispatch(fetchRequestReject({ visitRequestId })), {
    onSuccess: () => {
      announce(intl.formatMessage({ defaultMessage: 'Request rejected.' }));
      close();
    },
  });

  const isHost = request?.userRefHost === userRef;
  // The host has access even if the location has restricted who can use the visitors feature.
  const hasAccess = !request || isHost || isAdmin;

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Visit Request' })} />
      {approval.isSubmitting || rejection.isSubmitting ? (
        <PageBodyLoading />
      ) : (
        <PageLoadGate
          load={load}
          record={request}
          hasAccess={hasAccess}
          notFoundText={intl.formatMessage({
            defaultMessage: 'The request is missing or visitor is already in approved.',
          })}
          notFoundReturnHref={getPageLink(
            '/suite/organizations/:organizationId/visitors',
            { organizationId },
            { tab: 'requests' },
          )}
          connectionErrorText={intl.formatMessage({
            defaultMessage: "Couldn't show request. Check the internet and try again.",
          })}
        >
          {(shown) => (
            <PageBodyApprovalRequest
              actions={isHost ? { approve: approval.submit, reject: rejection.submit } : undefined}
            >
              <SectionVisitor visitor={shown} />
              {isAdmin && <SectionHostOfVisit visit={shown} />}
            </PageBodyApprovalRequest>
          )}
        </PageLoadGate>
      )}
    </>
  );
}
