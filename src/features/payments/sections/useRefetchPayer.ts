import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import { useAppDispatch } from '@/data/store/hooks';
import type { PayerIds } from '../frames/PayerLoadGate';

/** Fetches the balances of a company or a member anew. Whatever goes wrong, the old ones stay. */
export function useRefetchPayer({ companyRef, membershipRefOwner = '' }: PayerIds): () => void {
  const dispatch = useAppDispatch();
  return () => {
    const fetching = companyRef
      ? dispatch(fetchCompanyGet({ companyId: companyRef }))
      : dispatch(fetchMembershipGet({ membershipId: membershipRefOwner }));
    fetching.catch(() => undefined);
  };
}
