import { pageLink } from '@/ui/navigation/pageLink';
import { type PagePattern, type PathParameters, TABS } from '@/ui/navigation/pages';
import type { Phone } from '../../phone/startPhone';
import type { Data } from '../../server/data/data';
import { findNavigations, type Navigation } from './findNavigations';
import { createModalParameters } from './modalParameters';
import { expect, test } from './phoneJourney';

const viewers = {
  'a guest': undefined,
  'a member': 'ben@example.com',
  'a company manager': 'daniel@example.com',
  'an administrator': 'anna@example.com',
};
const looks = {
  'a usual screen': {},
  'a small screen with large texts': { size: { width: 320, height: 640 }, fontScale: 1.5 },
};

const pages = Object.values(TABS).flatMap(({ home, patterns }): PagePattern[] => [home, ...patterns]);

for (const [viewer, email] of Object.entries(viewers))
  for (const [look, screen] of Object.entries(looks))
    test(`${viewer} opens every page and dialog on ${look}`, async ({ start, data }) => {
      test.setTimeout(600_000);
      const phone = await start({ email, screen });
      const parameters = getParameters(data, email);
      const opened = new Set<string>();
      const faults: Record<string, string[]> = {};
      const visit = async (name: string, open: () => void) => {
        const seen = phone.log.length;
        open();
        await phone.settle();
        const found = findFaults(phone, seen);
        if (found.length > 0) faults[name] = found;
      };

      for (const page of pages) await visit(page, () => phone.follow(`workspace:/${pageLink(page, parameters)}`));

      const modalParameters = phone.adopt(createModalParameters(data, email)) as Record<string, object>;
      for (const { home } of Object.values(TABS)) {
        phone.follow(`workspace:/${home}`);
        await phone.settle();
        for (const navigation of findNavigations(phone))
          for (const modal of getModals(navigation).filter((name) => !opened.has(name))) {
            opened.add(modal);
            // Some are only for people who have signed in.
            if (!email && 'userLoggedIn' in (modalParameters[modal] ?? {})) continue;
            await visit(modal, () => navigation.navigate(modal, modalParameters[modal]));
            navigation.goBack();
            await phone.settle();
          }
      }
      expect(opened.size).toBeGreaterThan(90);
      expect(faults).toEqual({});
    });

/** None where the navigator has gone. */
const getModals = ({ getState }: Navigation) => getState()?.routeNames.filter((name) => name.startsWith('Modal')) ?? [];

/** What went wrong since the log had this length, and what cannot be read. */
function findFaults(phone: Phone, seen: number): string[] {
  const entries = phone.log.slice(seen);
  const text = phone.read();
  return [
    ...entries.filter(({ kind }) => kind === 'error' || kind === 'warning').map((entry) => entry.text.slice(0, 500)),
    ...entries.filter(({ kind, text }) => kind === 'request' && / 5\d\d$/.test(text)).map((entry) => entry.text),
    ...phone.views.findMisplacedTexts().map((text) => `not in its place: ${text}`),
    ...(text ? [] : ['Nothing to read']),
  ];
}

/** What the addresses name: records at one location, the viewer's own if there are any. */
function getParameters(data: Data, email?: string): PathParameters<PagePattern> {
  const userId = data.accounts.find((account) => account.email === email)?.userRef ?? 'user-grace';
  const find = (records: { id: string | number; organizationRef?: string }[]): string => {
    const there = records.filter(({ organizationRef }) => organizationRef === 'harbor-pier');
    const record = there.find((each) => Object.values(each).includes(userId)) ?? there[0];
    return String(record?.id);
  };
  return {
    organizationId: 'harbor-pier',
    userId: 'user-jonas',
    activityId: find(data.activities),
    benefitId: find(data.benefits),
    benefitCategoryId: find(data.benefitCategories),
    billId: find(data.bills),
    bookingId: find(data.roomBookings),
    companyId: find(data.companies),
    deskBookingId: find(data.deskBookings),
    deskId: find(data.desks),
    eventId: find(data.events),
    eventUserId: find(data.eventUsers),
    membershipRequestId: find(data.membershipRequests),
    membershipSelectedId: find(data.memberships),
    planId: find(data.plans),
    productCategoryId: find(data.productCategories),
    hashtag: 'lunch',
    productId: find(data.products),
    roomId: find(data.rooms),
    visitId: find(data.visits),
    // The sample data has none of these yet.
    contactId: 'contact',
    guideId: find(data.guides),
    ticketId: 'ticket',
    visitRequestId: 'visit-request',
  };
}
