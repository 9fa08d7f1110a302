import { type FigureArea, figurePaths } from '@/data/records/figures';
import { allowAdministrator, findOrganization } from '../../access';
import type { Area, Call } from '../../api';
import { createDays } from './days';
import { type Counted, figures } from './figures';
import { openReport } from './report';
import { reports } from './reports';

/** How a location is doing, for its administrators. */
export const calls: Area = ({ get }) => {
  for (const area of Object.keys(figurePaths) as FigureArea[]) {
    const { overview, detailed } = figures[area];
    get(`${figurePaths[area]}/analytics/overview`, (call) => overview(findCounted(call)));
    if (detailed) get(`${figurePaths[area]}/analytics/detailed`, (call) => detailed(findCounted(call)));
  }
  for (const [path, createReport] of Object.entries(reports))
    get(path, async (call) => createReport(await openReport(call, findAdministered(call))));
};

function findAdministered(call: Call) {
  const organization = findOrganization(call, call.query.organizationRef);
  allowAdministrator(call, organization.id);
  return organization;
}

function findCounted(call: Call): Counted {
  const organization = findAdministered(call);
  return { data: call.data, organization, days: createDays(organization.timezoneId) };
}
