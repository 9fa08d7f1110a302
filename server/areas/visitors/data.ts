import type { Visit } from '@/data/records/visit';
import type { VisitorContact } from '@/data/records/visitorContact';
import type { VisitRequest } from '@/data/records/visitRequest';
import { HISTORY_LENGTH, pickCyclically } from '../../data/lists';
import { getUserRef, type Person } from '../../data/people';
import { createLocalDateGetter, minutesFromNow } from '../../data/sampleDates';

interface VisitorsData {
  visits: Visit[];
  visitRequests: VisitRequest[];
  /** Kept only for the statistics. */
  visitRequestsRejected: VisitRequest[];
  visitorContacts: VisitorContact[];
}
declare module '../../data/data' {
  interface Data extends VisitorsData {}
}

const visitors = [
  ['Maria', 'Vogel', 'maria@example.org', ''],
  ['Tom', 'Adler', 'tom@example.org', '+4940555012'],
  ['Wilhelmina Charlotte', 'von Hohenstein-Papenbrook', 'wilhelmina.charlotte@papenbrook.example.org', ''],
  ['Aylin', '', 'aylin@example.org', '+442079460123'],
  ['민준', '박', 'minjun@example.org', ''],
] as const;

function getVisitor(index: number) {
  const [visitorName, visitorSurname, visitorEmail, visitorPhoneNumber] = pickCyclically(visitors, index);
  return { visitorName, visitorSurname, visitorEmail, visitorPhoneNumber };
}

export function createData(): VisitorsData {
  const organizationRef = 'harbor-pier';
  const at = createLocalDateGetter('Europe/Berlin');
  const hosts: Person[] = ['ben', 'anna', 'daniel', 'elif'];

  const visits: Visit[] = [
    { ...getVisitor(0), host: 'ben', date: minutesFromNow(150), code: 'K7M2QX' },
    { ...getVisitor(1), host: 'anna', date: minutesFromNow(24 * 60), code: 'P3W9HT' },
    {
      ...getVisitor(2),
      host: 'ben',
      date: minutesFromNow(-40),
      code: 'D4R8VN',
      checkInDate: minutesFromNow(-35),
      comment: 'Brings a model that needs the goods lift.',
    },
  ].map(({ host, ...visit }, index) => ({
    ...visit,
    id: `visit-${index + 1}`,
    organizationRef,
    userRefHost: getUserRef(host as Person),
    createDate: minutesFromNow(-24 * 60),
  }));
  for (let index = 0; index < HISTORY_LENGTH; index += 1) {
    const day = -1 - index * 2;
    visits.push({
      ...getVisitor(index),
      id: `visit-${visits.length + 1}`,
      organizationRef,
      userRefHost: getUserRef(pickCyclically(hosts, index)),
      createDate: at(day - 2, 9),
      date: at(day, 10),
      code: `H${10_000 + index}`,
      // Some visitors never came.
      ...(index % 5 !== 3 && { checkInDate: at(day, 10, 4), checkOutDate: at(day, 11 + (index % 4), 35) }),
    });
  }

  return {
    visits,
    visitRequests: (['anna', 'ben'] as const).map((host, index) => ({
      ...getVisitor(index + 2),
      id: `visit-request-${index + 1}`,
      organizationRef,
      userRefHost: getUserRef(host),
      createDate: minutesFromNow(-12 - index * 90),
    })),
    visitRequestsRejected: [],
    visitorContacts: [0, 1, 2, 3].map((index) => ({
      ...getVisitor(index + 1),
      id: `visitor-contact-${index + 1}`,
      organizationRef,
      createDate: at(-index * 3 - 1, 15),
      date: at(-index * 3 - 1, 15),
    })),
  };
}
