import type { Company } from '@/data/records/company';
import type { Desk } from '@/data/records/desk';
import type { Room } from '@/data/records/room';
import { isAdministrator, isCompanyManager, isCompanyMember, type RequestContext } from '../../access';
import type { Data } from '../../data/data';
import { serializePayer } from '../../money/serialize';
import { isNotDeleted, pickFields } from '../../records';

const publicFields = [
  'id',
  'organizationRef',
  'title',
  'createDate',
  'deleteDate',
  // For founders, who only become members once the company's first plan is paid.
  'isSubscriptionPurchaseInProcess',
] as const;

/** Fields for members of the company who don't manage it: balances they can use, but no payments or invoices. */
const fieldsForMembers = [
  ...publicFields,
  'creditsBalance',
  'creditsBalanceExpiring',
  'creditsBalancePermanent',
  'dayPassesBalance',
  'dayPassesBalanceExpiring',
  'planIntervalDateEnd',
  'planTimezoneId',
] as const;

export function serializeCompany(context: RequestContext, company: Company): Company {
  const membershipsCount = context.data.memberships.filter(({ companyRef }) => companyRef === company.id).length;
  return { ...pickVisibleFields(context, company), membershipsCount };
}

function pickVisibleFields(context: RequestContext, company: Company): Company {
  const { id, organizationRef } = company;
  if (isAdministrator(context, organizationRef) || isCompanyManager(context, id))
    return { ...serializePayer(context, company), ...findResources(context.data, id) };
  return pickFields(company, isCompanyMember(context, id) ? fieldsForMembers : publicFields) as Company;
}

/** Rooms and desks that are assigned to the company. */
function findResources({ desks, rooms }: Data, companyRef: string) {
  const pick = (resources: (Room | Desk)[]) =>
    resources
      .filter((resource) => isNotDeleted(resource) && resource.companies?.some(({ id }) => id === companyRef))
      .map(({ id, title }) => ({ id, title }));
  return { rooms: pick(rooms), desks: pick(desks) };
}

/** The fields of a company that other records contain. */
export function serializeCompanyReference({ data }: RequestContext, companyRef: string | null | undefined) {
  const company = data.companies.find(({ id }) => id === companyRef);
  return company && { id: company.id, title: company.title };
}
