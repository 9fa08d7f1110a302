import {
  BADGE_TYPE_ACTIVITY,
  BADGE_TYPE_BENEFIT,
  BADGE_TYPE_CHAT,
  BADGE_TYPE_EVENT,
  BADGE_TYPE_MEMBERSHIP_REQUEST,
  BADGE_TYPE_NOTIFICATION,
  BADGE_TYPE_PRODUCT,
  BADGE_TYPE_RELEASE_NOTE,
  BADGE_TYPE_TICKET,
  BADGE_TYPE_VISIT_REQUEST,
  type Badge,
} from '@/data/records/badge';
import {
  ADMIN_ROLE_TYPE,
  MEMBER_ROLE_TYPE,
  type Membership,
  USER_COMPANY_MANAGER,
  USER_COMPANY_MEMBER,
} from '@/data/records/membership';
import type { Data } from '../data';
import { drawInitials } from '../pictures';
import { addPicture } from './addPicture';
import { createClock } from './clock';

/** Whom the sample data is about. The first four are for trying the app in each role. */
export const people = {
  anna: ['Anna', 'Keller', 'I look after Harbor Pier. Ask me anything.'],
  ben: ['Ben', 'Carter', 'Product designer, often between Hamburg and London.'],
  clara: ['Clara', 'Nowak', ''],
  daniel: ['Daniel', 'Okafor', 'Founder of Brightside.'],
  elif: ['Elif', 'Yılmaz', 'Architect. Models, plans and too much tea.'],
  felix: ['Felix', 'Braun', 'Builds sensors for greenhouses.'],
  grace: ['Grace', 'Hill', 'Copywriter.'],
  hugo: ['Hugo', 'Martin', 'Photographer, mostly food.'],
  ines: ['Ines', 'Costa', 'Translates novels.'],
  jonas: ['Jonas', 'Berg', 'Front-end developer at Brightside.'],
  kateryna: ['Kateryna', 'Bondar', 'Data analyst at Brightside.'],
  liam: ['Liam', 'O’Connor', 'Podcasts on the sea.'],
  mei: ['Mei', 'Chen', 'Legal advice for small companies.'],
  oskar: ['Oskar', 'Lind', 'Looking for a place with a view.'],
  seoyeon: ['서연', '김', '도자기를 만듭니다.'],
} as const;

export type Person = keyof typeof people;

type Role = Pick<Membership, 'roleType' | 'companyRef' | 'companyPermission' | 'isSupportManager'>;

const administrator: Role = { roleType: ADMIN_ROLE_TYPE, isSupportManager: true };
const member: Role = { roleType: MEMBER_ROLE_TYPE };
const brightsider: Role = { ...member, companyRef: 'brightside', companyPermission: USER_COMPANY_MEMBER };

const roles: [Person, string, Role][] = [
  ['anna', 'harbor-pier', administrator],
  ['anna', 'old-town-studios', administrator],
  ['ben', 'harbor-pier', member],
  ['ben', 'old-town-studios', member],
  ['daniel', 'harbor-pier', { ...brightsider, companyPermission: USER_COMPANY_MANAGER }],
  ['jonas', 'harbor-pier', brightsider],
  ['kateryna', 'harbor-pier', brightsider],
  ['elif', 'harbor-pier', { ...member, companyRef: 'tidewater', companyPermission: USER_COMPANY_MANAGER }],
  ['felix', 'harbor-pier', member],
  ['grace', 'harbor-pier', member],
  ['hugo', 'harbor-pier', member],
  ['ines', 'old-town-studios', member],
  ['liam', 'old-town-studios', member],
  ['mei', 'riverside-lofts', { roleType: ADMIN_ROLE_TYPE }],
  ['seoyeon', 'garden-house', { roleType: ADMIN_ROLE_TYPE }],
];

export const getUserRef = (person: Person) => `user-${person}`;

export function addPeople(data: Data) {
  const at = createClock('UTC');
  const joined = at(-200, 9);
  data.network.userRef = getUserRef('anna');

  data.accounts = (Object.keys(people) as Person[]).map((person, index) => {
    const [name, surname, about] = people[person];
    const id = getUserRef(person);
    const email = `${person}@example.com`;
    return {
      userRef: id,
      email,
      locale: 'en',
      privacyConsentDate: joined,
      termsConsentDate: joined,
      hasProductSettingsEditPermission: id === data.network.userRef,
      user: {
        id,
        name,
        surname,
        about,
        email,
        phoneNumber: `+4940555${String(20_000 + index * 137)}`,
        photoKey: id,
        photoUrl: addPicture(data, id, drawInitials(name.charAt(0) + surname.charAt(0), index)),
        createDate: joined,
        emailVisibilityType: 'members',
        phoneNumberVisibilityType: 'admins',
        bookingTitleVisibilityType: 'members',
      },
    };
  });

  data.paymentMethods = [
    { id: 'card-1', userRef: getUserRef('ben'), type: 'PAYMENT_TYPE_STRIPE_CARD', label: 'Visa •••• 4242' },
    {
      id: 'card-2',
      userRef: getUserRef('daniel'),
      type: 'PAYMENT_TYPE_STRIPE_CARD',
      label: 'Mastercard •••• 4444',
      company: { title: 'Brightside Design' },
    },
  ];

  data.companies = [
    {
      id: 'brightside',
      organizationRef: 'harbor-pier',
      title: 'Brightside Design',
      email: 'invoices@brightside.example.com',
      billingAddress: 'Brightside Design GmbH\nAm Sandtorkai 12\n20457 Hamburg',
      createDate: at(-380),
      creditsBalance: 60,
      creditsBalanceExpiring: 40,
      creditsBalancePermanent: 20,
      dayPassesBalance: 8,
      dayPassesBalanceExpiring: 8,
      billBalanceTotal: -690,
      billBalanceToPay: -690,
      planRef: 'plan-team',
      planTitle: 'Team',
      planPrice: 580,
      planWithAddonsPrice: 580,
      planCredits: 40,
      planDayPasses: 8,
      ...createPlanDates(),
    },
    { id: 'tidewater', organizationRef: 'harbor-pier', title: 'Tidewater Architects', createDate: at(-150) },
    { id: 'saltbox', organizationRef: 'harbor-pier', title: 'Saltbox', createDate: at(-500), deleteDate: at(-90) },
  ];

  data.memberships = roles.map(([person, organizationRef, role], index) => ({
    id: index + 1,
    type: 'member',
    userRef: getUserRef(person),
    organizationRef,
    companyRef: null,
    createDate: at(-190 + index * 5),
    creditsBalance: 24,
    creditsBalanceExpiring: 10,
    creditsBalancePermanent: 14,
    dayPassesBalance: 3,
    dayPassesBalanceExpiring: 3,
    ...(person === 'ben' && {
      planRef: 'plan-flex',
      planTitle: 'Flex',
      planPrice: 120,
      planWithAddonsPrice: 120,
      planCredits: 10,
      planDayPasses: 3,
      ...createPlanDates(),
    }),
    ...role,
  }));

  data.membershipRequests = [
    {
      id: 'request-1',
      organizationRef: 'harbor-pier',
      companyRef: null,
      userRef: getUserRef('oskar'),
      userRefCreator: getUserRef('oskar'),
      comment: 'I write about ships and would love a desk that sees some.',
      createDate: at(-1, 15),
    },
    {
      id: 'request-2',
      organizationRef: 'harbor-pier',
      companyRef: 'brightside',
      userRef: getUserRef('ines'),
      userRefCreator: getUserRef('daniel'),
      createDate: at(-2, 10),
    },
  ];

  addBadges(data);
}

function createPlanDates() {
  const at = createClock('Europe/Berlin');
  return {
    planPeriod: 'MONTH',
    planTimezoneId: 'Europe/Berlin',
    planDateStart: at(-106),
    planIntervalDateStart: at(-16),
    planIntervalDateEnd: at(14),
    planNextIntervalDateStart: at(14),
  };
}

function addBadges(data: Data) {
  const organizationRef = 'harbor-pier';
  const news: Badge[] = [
    { type: BADGE_TYPE_ACTIVITY, organizationRef, activityRef: 'activity-1' },
    { type: BADGE_TYPE_ACTIVITY, organizationRef, activityRef: 'activity-2' },
    { type: BADGE_TYPE_BENEFIT, organizationRef },
    { type: BADGE_TYPE_EVENT, organizationRef },
    { type: BADGE_TYPE_PRODUCT, organizationRef },
    { type: BADGE_TYPE_CHAT },
    { type: BADGE_TYPE_RELEASE_NOTE },
  ];
  const work: Badge[] = [
    { type: BADGE_TYPE_MEMBERSHIP_REQUEST, organizationRef, membershipRequestRef: 'request-1' },
    { type: BADGE_TYPE_MEMBERSHIP_REQUEST, organizationRef, membershipRequestRef: 'request-2' },
    { type: BADGE_TYPE_TICKET, organizationRef, ticketRef: 'ticket-1' },
    { type: BADGE_TYPE_TICKET, organizationRef, ticketRef: 'ticket-1' },
    { type: BADGE_TYPE_VISIT_REQUEST, organizationRef, visitRequestRef: 'visit-request-1' },
    { type: BADGE_TYPE_NOTIFICATION, organizationRef },
  ];
  const give = (person: Person, badges: Badge[]) => badges.map((badge) => ({ ...badge, userRef: getUserRef(person) }));
  data.badges = [...give('anna', [...news, ...work]), ...give('ben', news)];
}
