import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { EXCEPTION_PLAN_NOT_FOR_SIGN_UP } from '@/data/api/exceptions';
import { fetchPlanGet } from '@/data/calls/fetchPlanGet';
import { useSelectorPlanInRoute } from '@/data/selectors/plans';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { useShareButton } from '@/ui/headers/useShareButton';
import type { PageProps } from '@/ui/navigation/createScreen';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useLoadOnFocus } from '@/ui/navigation/useLoadOnFocus';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { PageBodyPlan } from '../sections/PageBodyPlan';

/** A plan that users can subscribe to themselves. The plan's public link opens this page. */
export default function PageOrganizationMembershipPlanDetails({
  route,
}: PageProps<'/suite/organizations/:organizationId/membership/plans/:planId', 'planPurchaseAsBusiness'>) {
  const { organizationId, planId, planPurchaseAsBusiness } = route.params;
  const intl = useIntl();
  const getShareButton = useShareButton();
  // Refetch the plan on focus: if the server has just rejected a subscription to it, the page explains why.
  const load = useLoadOnFocus(fetchPlanGet, { planId });
  const stored = useSelectorPlanInRoute();
  const isClosed = stored?.selfSignupEnabled === false || load.error?.type === EXCEPTION_PLAN_NOT_FOR_SIGN_UP;
  const plan = isClosed ? undefined : stored;
  useTrackAmplitudePageOpenEvent('Membership Plan Opened');

  const ids = { organizationId, planId };
  const shareButton = getShareButton({
    href: getPageLink('/suite/organizations/:organizationId/membership/plans/:planId', ids),
    eventName: 'Plan Share Tapped',
    ids,
  });

  return (
    <>
      <HeaderForPages titleText={stored?.title} rightButtons={plan ? [shareButton] : []} />
      <PageLoadGate
        load={load}
        record={plan}
        unavailableText={
          isClosed
            ? intl.formatMessage({ defaultMessage: 'To subscribe to a plan, contact an administrator.' })
            : undefined
        }
        notFoundText={intl.formatMessage({ defaultMessage: 'The subscription does not exist or was canceled.' })}
      >
        {(shown) => <PageBodyPlan plan={shown} planPurchaseAsBusiness={planPurchaseAsBusiness === 'true'} />}
      </PageLoadGate>
    </>
  );
}
