import { createIntl } from 'react-intl';
import type { EventUser } from '@/data/records/eventUser';
import { describeEventChange, getChangeNotice } from './eventChange';

const intl = createIntl({ locale: 'en' });
const now = Date.UTC(2026, 5, 10, 12);
const event = { location: 'Kitchen', startDate: '2026-06-10T18:00:00.000Z', endDate: '2026-06-10T20:00:00.000Z' };
const free = { paymentType: 'PAYMENT_TYPE_FREE' } as EventUser;
const bought = { paymentType: 'PAYMENT_TYPE_CREDITS_PERSONAL' } as EventUser;

const concerned = 'This change affects attendees and hosts.';
const refundable = `${concerned} Tickets may be refundable until the event starts.`;

test.each<[string, object, EventUser[], string | undefined]>([
  ['only a space at the end of the location', { location: 'Kitchen ' }, [bought], undefined],
  ['another location', { location: 'Roof' }, [free, bought], concerned],
  ['another start time', { startDate: now + 1 }, [free, bought], refundable],
  ['another start time of a free event', { startDate: now + 1 }, [free], concerned],
  ['another start time without any attendees', { startDate: now + 1 }, [], undefined],
  ['a start time in the past', { startDate: now }, [bought], concerned],
])('shows how an unsaved change of an event affects its attendees: %s', (_, changes, people, notice) => {
  expect(getChangeNotice(intl, describeEventChange({ ...event, ...changes }, event, now), people)).toBe(notice);
});
