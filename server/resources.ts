import type { hasMembershipRoleDesksAccess } from '@/data/access/access';
import { hasResourcesAccess } from '@/data/access/access';
import type { AssignedCompany, Company } from '@/data/records/company';
import type { Resource } from '@/data/records/resources';
import type { Subscription } from '@/data/records/subscription';
import { findOrganization, getMembership, isAdministrator, type RequestContext } from './access';
import type { Data } from './data/data';
import { isNotDeleted } from './records';

/**
 * Whether the viewer may see a room or desk, or could use it at another time. `hasFeatureAccess` checks whether their
 * role may use rooms or desks at the location.
 */
export function isResourceVisible(
  context: RequestContext,
  resource: Resource,
  hasFeatureAccess: typeof hasMembershipRoleDesksAccess,
  time = Date.now(),
  until?: number,
) {
  const organization = findOrganization(context, resource.organizationRef);
  const membership = getMembership(context, organization.id);
  return (
    isNotDeleted(resource) &&
    (isAdministrator(context, organization.id) ||
      (hasFeatureAccess(membership?.roleType, organization) &&
        hasResourcesAccess({ membership, resource: withCompaniesAssignedAt(context.data, resource, time, until) })))
  );
}

/**
 * The companies to which a room or desk is assigned. Only administrators get the assignment periods and future
 * assignments.
 */
export const serializeAssignedCompanies = (context: RequestContext, resource: Resource): AssignedCompany[] =>
  isAdministrator(context, resource.organizationRef)
    ? findAssignedCompanies(context.data, resource)
    : findCompaniesAssignedDuring(context.data, resource, Date.now()).map(({ subscription, ...company }) => company);

/**
 * Returns the companies that a resource is assigned to, each with its current title and the period of its plan. The
 * assignment only applies during this period.
 */
const findAssignedCompanies = ({ companies }: Data, resource: Resource): AssignedCompany[] =>
  (resource.companies ?? []).map((holder) => {
    const company = companies.find(({ id }) => id === holder.id);
    const { planPeriod, planDateStart, planDateEnd, title = holder.title } = company ?? {};
    const subscription = planPeriod && planDateStart && { startDate: planDateStart, endDate: planDateEnd ?? undefined };
    return { ...holder, title, ...(subscription && { subscription }) };
  });

/** The companies whose plan runs at `time`, or at any time from then until `until`. */
export const findCompaniesAssignedDuring = (data: Data, resource: Resource, time: number, until = time + 1) =>
  findAssignedCompanies(data, resource).filter(
    ({ subscription: { startDate = '', endDate } = {} }) =>
      Date.parse(startDate) < until && !(endDate && Date.parse(endDate) <= time),
  );

/** Returns a room or desk with the companies to which it is assigned at another time. */
export const withCompaniesAssignedAt = <Held extends Resource>(
  data: Data,
  resource: Held,
  time: number,
  until?: number,
): Held => ({
  ...resource,
  companies: findCompaniesAssignedDuring(data, resource, time, until),
});

/** Assigns these rooms and desks to a company, and no others. A missing list changes nothing. */
export function assignResourcesToCompany(
  { desks, rooms }: Data,
  company: Company,
  held: Pick<Subscription, 'desks' | 'rooms'>,
) {
  const assign = (resources: Resource[], chosen: { id: string }[] | undefined) => {
    if (!chosen) return;
    for (const resource of resources.filter(({ organizationRef }) => organizationRef === company.organizationRef)) {
      const others = (resource.companies ?? []).filter(({ id }) => id !== company.id);
      const isHeld = chosen.some(({ id }) => id === resource.id);
      resource.companies = isHeld ? [...others, { id: company.id, title: company.title }] : others;
    }
  };
  assign(rooms, held.rooms);
  assign(desks, held.desks);
}
