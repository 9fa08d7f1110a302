import type { Visit } from '@/data/records/visit';
import { fromNow } from '../../data/clock';
import { getUserRef } from '../../data/people';

interface VisitorsData {
  visits: Visit[];
}
declare module '../../data/data' {
  interface Data extends VisitorsData {}
}

const visit = { organizationRef: 'harbor-pier', visitorEmail: 'maria@example.org', visitorPhoneNumber: '' };

export const createData = (): VisitorsData => ({
  visits: [
    {
      ...visit,
      id: 'visit-1',
      userRefHost: getUserRef('ben'),
      date: fromNow(150),
      code: 'K7M2QX',
      visitorName: 'Maria',
      visitorSurname: 'Vogel',
    },
    {
      ...visit,
      id: 'visit-2',
      userRefHost: getUserRef('anna'),
      date: fromNow(24 * 60),
      code: 'P3W9HT',
      visitorName: 'Tom',
      visitorSurname: 'Adler',
    },
  ],
});
