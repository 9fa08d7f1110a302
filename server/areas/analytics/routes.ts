import { type FigureArea, figurePaths } from '@/data/records/figures';
import { assertAdministrator, findOrganization } from '../../access';
import type { Area, Call } from '../../api';
import { createDays } from './days';
import { type FigureContext, figures } from './figures';
import { prepareReport } from './reportHelpers';
import { reports } from './reports';

/** Figures and reports about a location, for its administrators. */
export const addRoutes: Area = ({ get }) => {
  for (const area of Object.keys(figurePaths) as FigureArea[]) {
    const { overview, detailed } = figures[area];
    get(`${figurePaths[area]}/analytics/overview`, (call) => overview(createFigureContext(call)));
    if (detailed) get(`${figurePaths[area]}/analytics/detailed`, (call) => detailed(createFigureContext(call)));
  }
  for (const [path, createReport] of Object.entries(reports))
    get(path, async (call) => createReport(await prepareReport(call, findAdministeredLocation(call))));
};

function findAdministeredLocation(call: Call) {
  const organization = findOrganization(call, call.query.organizationRef);
  assertAdministrator(call, organization.id);
  return organization;
}

function createFigureContext(call: Call): FigureContext {
  const organization = findAdministeredLocation(call);
  return { data: call.data, organization, days: createDays(organization.timezoneId) };
}
