import { type StatisticsArea, statisticsPaths } from '@/data/records/statistics';
import { createPersistentState } from '../phoneSimulator/PersistentState';
import { signIn } from '../phoneSimulator/signIn';
import { createSampleData } from '../server/data/sampleData';
import { minutesFromNow } from '../server/data/sampleDates';
import { startServer } from '../server/startServer';
import { compareDurations, type Measurement, measureDuration } from './compareDurations';

/** Baseline in milliseconds: a response within this time feels instant. */
const NOTICEABLE_DELAY = 150;
const TWO_YEARS_IN_MINUTES = 2 * 365 * 24 * 60;

const createResponseMeasurement = (what: string, calls: [StatisticsArea, 'overview' | 'detailed'][]): Measurement => ({
  title: `${what} of two years with 200,000 records, against a blink`,
  aim: 1,
  run: async () => {
    const server = await startServer({ port: 0, data: createBusyLocation() });
    try {
      const memory = createPersistentState();
      await signIn('anna@example.com', memory, server);
      const cookie = [...memory.cookies].map((pair) => pair.join('=')).join('; ');
      const ask = async ([area, kind]: (typeof calls)[number]) => {
        const path = `${statisticsPaths[area]}/analytics/${kind}?organizationRef=harbor-pier`;
        await (await fetch(`${server.address}/api${path}`, { headers: { cookie } })).json();
      };
      return await compareDurations(
        () => measureDuration(() => Promise.all(calls.map(ask))),
        async () => NOTICEABLE_DELAY,
      );
    } finally {
      await server.close();
    }
  },
});

export const overviewStatisticsFetching = createResponseMeasurement(
  'All statistics at a glance',
  (Object.keys(statisticsPaths) as StatisticsArea[]).map((area) => [area, 'overview']),
);

export const deskStatisticsFetching = createResponseMeasurement('The statistics of the desks', [['desks', 'detailed']]);

function createBusyLocation() {
  const data = createSampleData();
  /** Repeats the sample records, evenly distributed over the years. */
  const repeat = <R extends { id: string | number; createDate?: string }>(records: R[], count: number): R[] =>
    Array.from({ length: count }, (_, index) => ({
      ...(records[index % records.length] as R),
      id: `record-${index}`,
      createDate: minutesFromNow((-index * TWO_YEARS_IN_MINUTES) / count),
    }));
  data.roomBookings = repeat(data.roomBookings, 60_000);
  data.deskBookings = repeat(data.deskBookings, 60_000);
  data.activityReactions = repeat(data.activityReactions, 30_000);
  data.orders = repeat(data.orders, 20_000);
  data.eventUsers = repeat(data.eventUsers, 20_000);
  data.visits = repeat(data.visits, 10_000);
  return data;
}
