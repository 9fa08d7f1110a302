import { type StatisticsArea, statisticsPaths } from '@/data/records/statistics';
import { assertAdministrator, findOrganization } from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import { createDays } from './days';
import { reportCreatorsByPath } from './reportCreatorsByPath';
import { prepareReport } from './reportHelpers';
import { type StatisticsContext, statistics } from './statistics';

/** Statistics and reports about a location, for its administrators. */
export const addRoutes: AddAreaRoutes = ({ get }) => {
  for (const area of Object.keys(statisticsPaths) as StatisticsArea[]) {
    const { overview, detailed } = statistics[area];
    get(`${statisticsPaths[area]}/analytics/overview`, (call) => overview(createStatisticsContext(call)));
    if (detailed) get(`${statisticsPaths[area]}/analytics/detailed`, (call) => detailed(createStatisticsContext(call)));
  }
  for (const [path, createReport] of Object.entries(reportCreatorsByPath))
    get(path, async (call) => createReport(await prepareReport(call, findAdministeredLocation(call))));
};

function findAdministeredLocation(call: Call) {
  const organization = findOrganization(call, call.query.organizationRef);
  assertAdministrator(call, organization.id);
  return organization;
}

function createStatisticsContext(call: Call): StatisticsContext {
  const organization = findAdministeredLocation(call);
  return { data: call.data, organization, days: createDays(organization.timezoneId) };
}
