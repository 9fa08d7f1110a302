import type { Company } from '@/data/records/company';
import type { Desk } from '@/data/records/desk';
import type { Room } from '@/data/records/room';
import { isAdministrator, isCompanyManager, isInCompany, type RequestContext } from '../../access';
import type { Data } from '../../data/data';
import { presentPayer } from '../../money/present';
import { isCurrent, pickFields } from '../../records';

const publicFields = [
  'id',
  'organizationRef',
  'title',
  'createDate',
  'deleteDate',
  // Who founds a company with its first plan is no member before that is paid.
  'isSubscriptionPurchaseInProcess',
] as const;

/** What members who don't manage their company may spend of it; what it pays and owes is for its managers. */
const memberFields = [
  ...publicFields,
  'creditsBalance',
  'creditsBalanceExpiring',
  'creditsBalancePermanent',
  'dayPassesBalance',
  'dayPassesBalanceExpiring',
  'planIntervalDateEnd',
  'planTimezoneId',
] as const;

export function presentCompany(asking: RequestContext, company: Company): Company {
  const membershipsCount = asking.data.memberships.filter(({ companyRef }) => companyRef === company.id).length;
  return { ...pickVisible(asking, company), membershipsCount };
}

function pickVisible(asking: RequestContext, company: Company): Company {
  const { id, organizationRef } = company;
  if (isAdministrator(asking, organizationRef) || isCompanyManager(asking, id))
    return { ...presentPayer(asking, company), ...findResources(asking.data, id) };
  return pickFields(company, isInCompany(asking, id) ? memberFields : publicFields) as Company;
}

/** The rooms and desks that are for the company alone. */
function findResources({ desks, rooms }: Data, companyRef: string) {
  const pick = (resources: (Room | Desk)[]) =>
    resources
      .filter((resource) => isCurrent(resource) && resource.companies?.some(({ id }) => id === companyRef))
      .map(({ id, title }) => ({ id, title }));
  return { rooms: pick(rooms), desks: pick(desks) };
}

/** The company as others' records name it. */
export function presentCompanyReference({ data }: RequestContext, companyRef: string | null | undefined) {
  const company = data.companies.find(({ id }) => id === companyRef);
  return company && { id: company.id, title: company.title };
}
