import { useIntl } from 'react-intl';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { confirmOrThrow } from '@/data/forms/confirmOrThrow';
import { waitWithProgress } from '@/data/forms/waitWithProgress';
import type { Membership } from '@/data/records/membership';
import { useAppDispatch } from '@/data/store/hooks';
import { getCompanyMoveText } from '../rules/moveText';

/** Returns a function that asks for confirmation before members leave their companies for another one. */
export function useConfirmCompanyMove() {
  const intl = useIntl();
  const dispatch = useAppDispatch();

  return async (title: string, movers: Membership[], members: Membership[]) => {
    const companyIds = new Set(movers.flatMap(({ companyRef }) => companyRef || []));
    if (companyIds.size === 0) return;
    const responses = await waitWithProgress(
      Promise.all([...companyIds].map((companyId) => dispatch(fetchCompanyGet({ companyId })))),
    );
    const companies = responses.map(({ payload }) => payload.company);
    await confirmOrThrow(intl, { title, text: getCompanyMoveText({ companies, intl, members, movers }) });
  };
}
