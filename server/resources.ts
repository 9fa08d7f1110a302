import type { hasMembershipRoleDesksAccess } from '@/data/access/access';
import { hasResourcesAccess } from '@/data/access/access';
import type { AssignedCompany, Company } from '@/data/records/company';
import type { Resource } from '@/data/records/resources';
import type { Subscription } from '@/data/records/subscription';
import { findOrganization, getMembership, isAdministrator, type RequestContext } from './access';
import type { Data } from './data/data';
import { isCurrent } from './records';

/**
 * Whether the viewer may see a room or a desk, or may use it at another time, or on a day. `hasFeatureAccess` tells who may use
 * rooms, or desks, at a location.
 */
export function isResourceVisible(
  asking: RequestContext,
  resource: Resource,
  hasFeatureAccess: typeof hasMembershipRoleDesksAccess,
  time = Date.now(),
  until?: number,
) {
  const organization = findOrganization(asking, resource.organizationRef);
  const membership = getMembership(asking, organization.id);
  return (
    isCurrent(resource) &&
    (isAdministrator(asking, organization.id) ||
      (hasFeatureAccess(membership?.roleType, organization) &&
        hasResourcesAccess({ membership, resource: withCompaniesAssignedAt(asking.data, resource, time, until) })))
  );
}

/** The companies that hold a room or a desk. Only administrators hear from when until when, and of later ones. */
export const presentAssignedCompanies = (asking: RequestContext, resource: Resource): AssignedCompany[] =>
  isAdministrator(asking, resource.organizationRef)
    ? findAssignedCompanies(asking.data, resource)
    : findCompaniesAssignedDuring(asking.data, resource, Date.now()).map(({ subscription, ...company }) => company);

/** They hold it as long as their plan runs, under the name that they have by now. */
const findAssignedCompanies = ({ companies }: Data, resource: Resource): AssignedCompany[] =>
  (resource.companies ?? []).map((holder) => {
    const company = companies.find(({ id }) => id === holder.id);
    const { planPeriod, planDateStart, planDateEnd, title = holder.title } = company ?? {};
    const subscription = planPeriod && planDateStart && { startDate: planDateStart, endDate: planDateEnd ?? undefined };
    return { ...holder, title, ...(subscription && { subscription }) };
  });

/** Those whose plan runs at an instant, or for a part of the time until a later one. */
export const findCompaniesAssignedDuring = (data: Data, resource: Resource, time: number, until = time + 1) =>
  findAssignedCompanies(data, resource).filter(
    ({ subscription: { startDate = '', endDate } = {} }) =>
      Date.parse(startDate) < until && !(endDate && Date.parse(endDate) <= time),
  );

/** A room or a desk as it is on another day: the tenant of today may have left by then, and the next one be there. */
export const withCompaniesAssignedAt = <Held extends Resource>(
  data: Data,
  resource: Held,
  time: number,
  until?: number,
): Held => ({
  ...resource,
  companies: findCompaniesAssignedDuring(data, resource, time, until),
});

/** A company holds what its plan names, and nothing once that has ended. */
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
