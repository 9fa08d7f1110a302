import type { IntlShape } from 'react-intl';
import { createSelector } from 'reselect';
import { getSortedByText } from '@/data/comparison/sorting';
import type { Company } from '@/data/records/company';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { createOrganizationSelector } from './createOrganizationSelector';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from './memberships';
import { useRecordInRoute } from './useRecordInRoute';
import { useRouteParameter } from './useRouteParameter';

const selectCompanies = (state: RootState) => state.companiesReducers.companies;

const selectCompaniesByOrganizationId = createSelector([createOrganizationSelector(selectCompanies)], (companies) =>
  getSortedCompanies(companies.filter(({ deleteDate }) => !deleteDate)),
);

const selectCompaniesDeletedByOrganizationId = createSelector(
  [createOrganizationSelector(selectCompanies)],
  (companies) => getSortedCompanies(companies.filter(({ deleteDate }) => deleteDate)),
);

/** Also orders the short companies inside other records. */
export const getSortedCompanies = <Item extends Pick<Company, 'title' | 'createDate'>>(companies: Item[]): Item[] =>
  getSortedByText(companies, ({ title }) => title);

/** "Acme, Brightside, and Pier 9": those that a room or a desk is assigned to. */
export const formatCompanies = (intl: IntlShape, companies: Pick<Company, 'title' | 'createDate'>[]): string =>
  intl.formatList(
    getSortedCompanies(companies).map(({ title }) => title),
    { type: 'conjunction', style: 'long' },
  );

/** A company, also a deleted one. */
export const useSelectorCompanyWithDeletedByCompanyIdInProps = (companyId: string | null | undefined) =>
  useAppSelector((state) => selectCompanies(state).find(({ id }) => id === companyId));

/** The company that the page around is about, also a deleted one. */
export const useSelectorCompanyByCompanyIdInRoute = () => useRecordInRoute(selectCompanies, 'companyId');

/** The companies of the location of the page around, by title. */
export function useSelectorCompaniesByOrganizationId(): Company[] {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectCompaniesByOrganizationId(state, organizationId));
}

/** Those that have left the location. */
export function useSelectorCompaniesDeletedByOrganizationId(): Company[] {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectCompaniesDeletedByOrganizationId(state, organizationId));
}

/**
 * The viewer's own company at the location of the page around, also a deleted one. Who founds it with its first plan is no
 * member before that is paid.
 */
export const useSelectorCompanyWithDeletedByMembership = (): Company | undefined =>
  useSelectorCompanyWithDeletedByCompanyIdInProps(
    useSelectorMembershipRealByOrganizationIdAndUserIdInRoute()?.companyRef,
  );

export function useSelectorCompanyByMembership(): Company | undefined {
  const company = useSelectorCompanyWithDeletedByMembership();
  return company?.deleteDate ? undefined : company;
}
