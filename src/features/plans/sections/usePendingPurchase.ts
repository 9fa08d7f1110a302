import { getServerTime } from '@/data/api/serverClock';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { usePageResponse } from '@/data/hooks/usePageResponse';
import { USER_COMPANY_MANAGER } from '@/data/records/membership';
import type { Subscription } from '@/data/records/subscription';
import { useSelectorCompanyWithDeletedByMembership } from '@/data/selectors/companies';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { useAppDispatch } from '@/data/store/hooks';
import { useOnScreenRefocus } from '@/ui/navigation/useOnScreenRefocus';
import { fetchPaymentMethodsPlan } from '../api/fetchPaymentMethodsPlan';
import { fetchSubscriber } from '../api/findSubscription';

interface PendingPurchase {
  /** The company or member whose purchase is in process. */
  pending?: Subscription;
  isPayable: boolean;
}

/**
 * Whether a plan that the viewer has bought waits for its payment, and whether they can pay for one all the same: who has
 * closed a gateway's page buys anew, while a bank transfer only takes its time.
 */
export function usePendingPurchase(planId: string): PendingPurchase {
  const dispatch = useAppDispatch();
  const { organization, userRef } = useOrganizationContext();
  const membership = useSelectorMembershipRealByOrganizationIdAndUserIdInRoute();
  const company = useSelectorCompanyWithDeletedByMembership();
  const buyers = usePageResponse(
    // The viewer, and then their company.
    ({ organizationRef }: { organizationRef: string }) => dispatch(fetchSubscriber({ company: {}, organizationRef })),
    userRef ? { organizationRef: organization.id, userRef } : undefined,
  );

  // What a company buys is up to its managers.
  const isCompanyPurchase =
    membership?.companyPermission === USER_COMPANY_MANAGER && Boolean(company?.isSubscriptionPurchaseInProcess);
  const buyer = isCompanyPurchase ? company : membership;
  const pending = buyer?.isSubscriptionPurchaseInProcess ? buyer : undefined;
  const isPaid = Boolean(pending?.isSubscriptionPurchaseReported);
  const quote = usePageResponse(
    (purchase: { isCompanyPurchase: boolean; planId: string }) =>
      fetchPaymentMethodsPlan({ ...purchase, startDate: new Date(getServerTime()).toISOString() }),
    pending && !isPaid ? { isCompanyPurchase, planId } : undefined,
  );
  useOnScreenRefocus(() => {
    buyers.reload();
    quote.reload();
  });
  const isPayable = !pending || (!isPaid && !quote.isLoading && Boolean(quote.response?.paymentMethods.length));
  return { pending, isPayable };
}
