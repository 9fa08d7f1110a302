import { readFileSync } from 'node:fs';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { type PagePattern, type PathParameters, TABS } from '@/ui/navigation/pages';
import type { Platform } from '../../phoneSimulator/buildPhoneApp';
import type { Phone } from '../../phoneSimulator/startPhone';
import type { Header } from '../../phoneSimulator/views/ViewNode';
import { testStartTime } from '../../scripts/testClock';
import type { Data } from '../../server/data/data';
import { findTruncatedTitles } from './findTruncatedTitles';
import { expect, test } from './phoneJourney';
import { visitEachModal } from './visitEachModal';

interface Viewer {
  email?: string;
  /**
   * Each language is tested with one user. Administrators see the most texts, so they get the languages with the
   * longest words.
   */
  languages: Record<Platform, string>;
}
const viewers: Record<string, Viewer> = {
  'a guest': { languages: { android: 'ko', ios: 'pt' } },
  'a member': { email: 'ben@example.com', languages: { android: 'es', ios: 'kk' } },
  'a company manager': { email: 'daniel@example.com', languages: { android: 'ru', ios: 'fr' } },
  'an administrator': { email: 'anna@example.com', languages: { android: 'uk', ios: 'de' } },
};
const looks = {
  'a normal screen': { startTime: testStartTime, isInEnglish: false },
  'a small, dark screen with large texts, late in the evening': {
    // After closing time, when no more times of the day can be booked.
    startTime: '2027-06-16T22:45:00+02:00',
    isInEnglish: true,
    size: { width: 320, height: 640 },
    fontScale: 1.5,
  },
};

const pages = Object.values(TABS).flatMap(({ home, patterns }): PagePattern[] => [home, ...patterns]);

for (const [look, { startTime, isInEnglish, ...screen }] of Object.entries(looks))
  test.describe(`on ${look}`, () => {
    test.use({ startTime });
    for (const [viewer, { email, languages }] of Object.entries(viewers))
      test(`${viewer} opens every page and dialog without errors or unreadable texts`, async ({
        start,
        data,
        platform,
      }) => {
        test.setTimeout(600_000);
        const language = languages[platform];
        const words = isInEnglish ? new Set<string>() : readWords(language);
        const phone = await start({
          email,
          screen,
          device: isInEnglish ? { colorScheme: 'dark' } : { locale: language },
        });
        const parameters = getParameters(data, email);
        const headers = new Map<string, Header>();
        const faults: string[] = [];
        const visit = async (name: string, open: () => void) => {
          const seen = phone.log.length;
          open();
          await phone.settle().catch((error: Error) => phone.log.push({ kind: 'error', text: error.message }));
          for (const header of phone.views.readHeaders()) headers.set(JSON.stringify(header), header);
          const found = findFaults(phone, seen, words, platform);
          if (found.length > 0) faults.push([`\n${name}`, ...new Set(found)].join('\n  - '));
        };

        for (const page of pages) await visit(page, () => phone.follow(`workspace:/${getPageLink(page, parameters)}`));

        expect(await visitEachModal(phone, { data, email }, visit)).toBeGreaterThan(90);
        if (faults.length > 0)
          throw new Error(
            `Problems for ${viewer} on ${look} (${platform}):\n${faults.join('\n')}\n\n` +
              `To open a page: npm run phone -- ${platform} ${getPageLink('/suite/organizations/:organizationId/rooms', parameters)}` +
              `${email ? ` --as ${email}` : ''}${isInEnglish ? ' --dark --size 320x640 --text 1.5' : ` --language ${language}`}`,
          );
        if (isInEnglish) expect(findTruncatedTitles([...headers.values()], platform)).toEqual([]);
      });
  });

/** Returns the errors since a position in the log, and texts that can't be read, such as a truncated amount. */
function findFaults(phone: Phone, seen: number, words: Set<string>, platform: Platform): string[] {
  const failedRequests = phone.log.slice(seen).filter(({ kind, text }) => kind === 'request' && / 5\d\d$/.test(text));
  return [
    ...phone.errors(seen).map(shorten),
    ...failedRequests.map(({ text }) => `Server error: ${text}`),
    ...phone.views.findOverflowingTexts().map((text) => `Overflowing text: "${text}"`),
    ...phone.views
      .findTruncatedTexts()
      // The type of a support ticket follows its number: "#7 Internet".
      .filter((text) => words.has(text.replace(/^#\d+ /, '')) || text.includes('€'))
      .map((text) => `Truncated text: "${text}"`),
    ...(platform === 'ios' ? phone.views.findControlsWithoutRole() : []).map(
      (name) => `VoiceOver does not announce this as pressable: "${name}"`,
    ),
    ...phone.views
      .findFloatingButtonsAfterLists()
      .map((name) => `Tab reaches this floating button only after the list below it: "${name}"`),
    ...phone.views.findLowContrastTexts().map((text) => `Low contrast: ${text}`),
    ...(phone.read() ? [] : ['Empty page']),
  ];
}

/** Returns all texts of the app in a language. */
const readWords = (language: string): Set<string> =>
  new Set(Object.values(JSON.parse(readFileSync(`src/i18n/translations/${language}.json`, 'utf8'))));

/** Returns the message of an error with the functions in its stack trace. The line numbers of the build are useless. */
function shorten(error: string): string {
  const [message = '', ...places] = error.split(/\n\s+at /);
  const names = places.map((place) => place.split(' (')[0]).filter((name) => !name?.includes('/'));
  return `${message.slice(0, 300)}${names.length > 0 ? ` (${names.slice(0, 6).join(' < ')})` : ''}`;
}

/** Returns the ids in all URLs: records of one location, preferably those of the user. */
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
    contactId: find(data.visitorContacts),
    guideId: find(data.guides),
    ticketId: find(data.tickets),
    visitRequestId: find(data.visitRequests),
  };
}
