import { useIntl } from 'react-intl';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { askToGoOn } from '@/data/helpers/askToGoOn';
import { readForQuestion } from '@/data/helpers/readForQuestion';
import type { Membership } from '@/data/records/membership';
import { useAppDispatch } from '@/data/store/hooks';
import { getMoveText } from '../rules/moveText';

/** Before people come into a company: nobody is taken out of another one for it without a question. */
export function useMoveQuestion() {
  const intl = useIntl();
  const dispatch = useAppDispatch();

  return async (title: string, movers: Membership[], members: Membership[]) => {
    const companyIds = new Set(movers.flatMap(({ companyRef }) => companyRef || []));
    if (companyIds.size === 0) return;
    const responses = await readForQuestion(
      Promise.all([...companyIds].map((companyId) => dispatch(fetchCompanyGet({ companyId })))),
    );
    const companies = responses.map(({ payload }) => payload.company);
    await askToGoOn(intl, { title, text: getMoveText({ companies, intl, members, movers }) });
  };
}
