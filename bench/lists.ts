import type { Data } from '../server/data/data';
import { createSampleData } from '../server/data/sampleData';
import { minutesFromNow } from '../server/data/sampleDates';
import { createScrollMeasurement } from './slowPhone';

const LOCATION_PATH = '/suite/organizations/harbor-pier';

/** Returns sample data with a list of the given length, which guests may see, so that no sign-in is needed. */
function createDataWithList<List extends 'activities' | 'events' | 'products'>(
  name: List,
  count: number,
  change: (index: number) => Partial<Data[List][number]>,
): Data {
  const data = createSampleData();
  for (const location of data.organizations)
    Object.assign(location, {
      eventsVisibilityType: 'public',
      servicesVisibilityType: 'public',
      streamVisibilityType: 'public',
    });
  const samples = data[name].slice(0, 12);
  data[name] = Array.from({ length: count }, (_, index) => ({
    ...samples[index % samples.length]!,
    id: `${name}-${index}`,
    ...change(index),
  })) as Data[List];
  return data;
}

const hoursFromNow = (hours: number) => minutesFromNow(hours * 60);

export const feedScrolling = createScrollMeasurement('a feed of 300 posts', {
  path: `${LOCATION_PATH}/feed`,
  createData: () => createDataWithList('activities', 300, (index) => ({ createDate: hoursFromNow(-index) })),
  row: (page) => page.getByRole('button', { name: 'More' }).first(),
});

export const eventsScrolling = createScrollMeasurement('500 events', {
  path: `${LOCATION_PATH}/events`,
  createData: () =>
    createDataWithList('events', 500, (index) => ({
      title: `Event ${index}`,
      visibilityType: 'public' as const,
      startDate: hoursFromNow(index),
      endDate: hoursFromNow(index + 1),
    })),
  row: (page) => page.getByRole('button', { name: /Event \d/ }).first(),
});

export const productsScrolling = createScrollMeasurement('400 products', {
  path: `${LOCATION_PATH}/shop/food`,
  createData: () =>
    createDataWithList('products', 400, (index) => ({
      title: `Product ${index}`,
      serviceCategoryRef: 'food',
      visibilityType: 'public' as const,
    })),
  row: (page) => page.getByRole('button', { name: /Product \d/ }).first(),
});
