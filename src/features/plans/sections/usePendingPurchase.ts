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
 * Returns the user's pending purchase of a plan, and whether they can pay for a plan nevertheless. Example: after
 * closing a payment page, users can buy again, but not while a bank transfer is being processed.
 */
export function usePendingPurchase(planId: string): PendingPurchase {
  const dispatch = useAppDispatch();
  const { organization, userRef } = useOrganizationContext();
  const membership = useSelectorMembershipRealByOrganizationIdAndUserIdInRoute();
  const company = useSelectorCompanyWithDeletedByMembership();
  const buyers = usePageResponse(
    // Fetches the user's membership, then their company.
    ({ organizationRef }: { organizationRef: string }) => dispatch(fetchSubscriber({ company: {}, organizationRef })),
    userRef ? { organizationRef: organization.id, userRef } : undefined,
  );

  // Only managers buy for their company.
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
  const isPayable = !pending || (!isPaid && Boolean(quote.response?.paymentMethods.length));
  return { pending, isPayable };
}
