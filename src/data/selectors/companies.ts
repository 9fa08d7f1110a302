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

const selectDeletedCompaniesByOrganizationId = createSelector(
  [createOrganizationSelector(selectCompanies)],
  (companies) => getSortedCompanies(companies.filter(({ deleteDate }) => deleteDate)),
);

/** Sorts companies by title. Also for the partial records that other records contain. */
export const getSortedCompanies = <Item extends Pick<Company, 'title' | 'createDate'>>(companies: Item[]): Item[] =>
  getSortedByText(companies, ({ title }) => title);

/** Formats the companies to which a room or desk is assigned, such as "Acme, Brightside, and Pier 9". */
export const formatCompanies = (intl: IntlShape, companies: Pick<Company, 'title' | 'createDate'>[]): string =>
  intl.formatList(
    getSortedCompanies(companies).map(({ title }) => title),
    { type: 'conjunction', style: 'long' },
  );

/** Returns a company, even if it is deleted. */
export const useSelectorCompanyWithDeletedByCompanyIdInProps = (companyId: string | null | undefined) =>
  useAppSelector((state) => selectCompanies(state).find(({ id }) => id === companyId));

/** Returns the company of the current page, even if it is deleted. */
export const useSelectorCompanyByCompanyIdInRoute = () => useRecordInRoute(selectCompanies, 'companyId');

/** Returns the companies of the current page's location, sorted by title. */
export function useSelectorCompaniesByOrganizationId(): Company[] {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectCompaniesByOrganizationId(state, organizationId));
}

/** Returns the deleted companies of the current page's location. */
export function useSelectorDeletedCompaniesInRoute(): Company[] {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectDeletedCompaniesByOrganizationId(state, organizationId));
}

/**
 * Returns the viewer's company at the current page's location, even if it is deleted. Also for nonmembers: the founder
 * of a company becomes a member only once its first plan is paid.
 */
export const useSelectorCompanyWithDeletedByMembership = (): Company | undefined =>
  useSelectorCompanyWithDeletedByCompanyIdInProps(
    useSelectorMembershipRealByOrganizationIdAndUserIdInRoute()?.companyRef,
  );

export function useSelectorCompanyByMembership(): Company | undefined {
  const company = useSelectorCompanyWithDeletedByMembership();
  return company?.deleteDate ? undefined : company;
}
