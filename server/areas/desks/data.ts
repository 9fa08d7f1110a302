import { DESK_TYPE_DEDICATED_DESK, DESK_TYPE_HOT_DESK, DESK_TYPE_OFFICE, type Desk } from '@/data/records/desk';
import type { AddPicture } from '../../data/data';
import { drawDesk } from '../../data/pictures';
import { createLocalDateGetter } from '../../data/sampleDates';

interface DesksData {
  desks: Desk[];
}
declare module '../../data/data' {
  interface Data extends DesksData {}
}

const brightside = { companies: [{ id: 'brightside', title: 'Brightside Design' }] };

/** Location, title, type, seats, and price of a seat per day in credits and money. Desks without a price are free. */
const desks: [string, string, Desk['type'], number, number?, number?, Partial<Desk>?][] = [
  ['harbor-pier', 'Quayside Tables', DESK_TYPE_HOT_DESK, 12, 2, 15],
  ['harbor-pier', 'Window Row', DESK_TYPE_HOT_DESK, 6],
  ['harbor-pier', 'Desk 21', DESK_TYPE_DEDICATED_DESK, 1, 3, 22],
  ['harbor-pier', 'Crow’s Nest', DESK_TYPE_OFFICE, 5],
  ['old-town-studios', 'The Long Bench', DESK_TYPE_HOT_DESK, 10, 2, 14],
  ['riverside-lofts', 'River Desks', DESK_TYPE_HOT_DESK, 8, undefined, 25],
  ['harbor-pier', 'Desk 22', DESK_TYPE_DEDICATED_DESK, 1, 3, 22],
  ['harbor-pier', 'Wheelhouse', DESK_TYPE_OFFICE, 8, undefined, undefined, brightside],
  [
    'harbor-pier',
    'The Quiet Corner behind the Library, with Standing Desks',
    DESK_TYPE_HOT_DESK,
    4,
    undefined,
    18.5,
    { locale: 'de', description: 'Hier telefoniert niemand. Die Tische lassen sich in der Höhe verstellen.' },
  ],
  ['harbor-pier', 'Drawing Table', DESK_TYPE_DEDICATED_DESK, 2, 4, 30, { ...brightside, visibilityType: 'admins' }],
];

export const createData = (addPicture: AddPicture): DesksData => ({
  desks: desks.map(([organizationRef, title, type, seats, credits, money, rules], index) => {
    const id = `desk-${index + 1}`;
    const imageUrl = addPicture(id, drawDesk(index));
    return {
      id,
      organizationRef,
      title,
      type,
      seats,
      locale: 'en',
      description: 'A good chair, light from the side, and sockets within reach.',
      visibilityType: 'networkMembers',
      companies: [],
      imageKey: id,
      imageUrl,
      coverUrl: imageUrl,
      createDate: createLocalDateGetter('UTC')(-400),
      isCreditsEnabled: credits !== undefined,
      isMoneyEnabled: money !== undefined,
      isDayPassesEnabled: credits !== undefined,
      creditsPrice: credits ?? 0,
      moneyPrice: money ?? 0,
      ...rules,
    };
  }),
});
