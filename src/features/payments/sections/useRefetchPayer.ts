import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import { useAppDispatch } from '@/data/store/hooks';
import type { PayerIds } from '../frames/PayerLoadGate';

/**
 * Returns a function that refetches the balances of a company or member. Ignores errors, so that the old balances stay.
 */
export function useRefetchPayer({ companyRef, membershipRefOwner = '' }: PayerIds): () => void {
  const dispatch = useAppDispatch();
  return () => {
    const fetching = companyRef
      ? dispatch(fetchCompanyGet({ companyId: companyRef }))
      : dispatch(fetchMembershipGet({ membershipId: membershipRefOwner }));
    fetching.catch(() => undefined);
  };
}
