import { type FigureArea, figurePaths } from '@/data/records/figures';
import { createMemory } from '../phone/Memory';
import { signIn } from '../phone/signIn';
import { fromNow } from '../server/data/clock';
import { createSampleData } from '../server/data/sampleData';
import { startServer } from '../server/startServer';
import { compare, type Measurement, time } from './compare';

/** Baseline in milliseconds: a response within this time feels instant. */
const BLINK = 150;
const YEARS_IN_MINUTES = 2 * 365 * 24 * 60;

const measureAnswers = (what: string, calls: [FigureArea, 'overview' | 'detailed'][]): Measurement => ({
  title: `${what} of two years with 200,000 records, against a blink`,
  aim: 1,
  run: async () => {
    const server = await startServer({ port: 0, data: createLivelyHouse() });
    try {
      const memory = createMemory();
      await signIn('anna@example.com', memory, server);
      const cookie = [...memory.cookies].map((pair) => pair.join('=')).join('; ');
      const ask = async ([area, kind]: (typeof calls)[number]) => {
        const path = `${figurePaths[area]}/analytics/${kind}?organizationRef=harbor-pier`;
        await (await fetch(`${server.address}/api${path}`, { headers: { cookie } })).json();
      };
      return await compare(
        () => time(() => Promise.all(calls.map(ask))),
        async () => BLINK,
      );
    } finally {
      await server.close();
    }
  },
});

export const figuresAtAGlance = measureAnswers(
  'All figures at a glance',
  (Object.keys(figurePaths) as FigureArea[]).map((area) => [area, 'overview']),
);

export const figuresInDetail = measureAnswers('The figures of the desks', [['desks', 'detailed']]);

function createLivelyHouse() {
  const data = createSampleData();
  /** Repeats the sample records, evenly distributed over the years. */
  const repeat = <R extends { id: string | number; createDate?: string }>(records: R[], count: number): R[] =>
    Array.from({ length: count }, (_, index) => ({
      ...(records[index % records.length] as R),
      id: `record-${index}`,
      createDate: fromNow((-index * YEARS_IN_MINUTES) / count),
    }));
  data.roomBookings = repeat(data.roomBookings, 60_000);
  data.deskBookings = repeat(data.deskBookings, 60_000);
  data.activityReactions = repeat(data.activityReactions, 30_000);
  data.orders = repeat(data.orders, 20_000);
  data.eventUsers = repeat(data.eventUsers, 20_000);
  data.visits = repeat(data.visits, 10_000);
  return data;
}
