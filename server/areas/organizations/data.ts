import {
  INTEGRATION_CONNECTION_STATUS_CONNECTED,
  INTEGRATION_CONNECTION_STATUS_INCOMPLETE,
  INTEGRATION_SYNC_STATUS_ERROR,
} from '@/data/records/integration';
import { getFieldsAfterDisconnecting, INTEGRATION_SERVICES } from '@/data/records/integrationServices';
import { type Organization, PRINTERS_INTEGRATION_SINDOH } from '@/data/records/organization';
import { ORGANIZATION_ROOM_BOOK_FOR_FREE_UNLIMITED } from '@/data/records/roomBookForFree';
import type { AddPicture } from '../../data/data';
import { drawDesk, drawHouse, drawRoom } from '../../data/pictures';

interface OrganizationsData {
  organizations: Organization[];
}
declare module '../../data/data' {
  interface Data extends OrganizationsData {}
}

/** Open daily until late, so that bookings can be tried out at almost any time. */
const openHours: Partial<Organization> = {
  roomBookingFromTime: '06:00',
  roomBookingUntilTime: '23:00',
  roomBookingMondayEnabled: true,
  roomBookingTuesdayEnabled: true,
  roomBookingWednesdayEnabled: true,
  roomBookingThursdayEnabled: true,
  roomBookingFridayEnabled: true,
  roomBookingSaturdayEnabled: true,
  roomBookingSundayEnabled: true,
  roomBookingPublicScheduleEnabled: false,
  closedDays: [],
  closedDaysPublic: [],
};

const visibilities: Partial<Organization> = {
  informationVisibilityType: 'public',
  roomsVisibilityType: 'networkMembers',
  desksVisibilityType: 'networkMembers',
  membershipVisibilityType: 'members',
  communityVisibilityType: 'members',
  streamVisibilityType: 'networkMembers',
  streamPostPermissionType: 'members',
  streamCommentsVisibilityType: 'networkMembers',
  streamCommentPermissionType: 'members',
  eventsVisibilityType: 'public',
  servicesVisibilityType: 'members',
  benefitsVisibilityType: 'members',
  visitorsVisibilityType: 'members',
  supportVisibilityType: 'members',
  kisiAccessVisibilityType: 'members',
};

const allFeaturesOn: Partial<Organization> = {
  roomBookingEnabled: true,
  deskBookingEnabled: true,
  streamEnabled: true,
  eventsEnabled: true,
  servicesEnabled: true,
  benefitsEnabled: true,
  visitorsEnabled: true,
  visitorsCheckOutEnabled: true,
  visitorsLeaveContactsEnabled: true,
  supportEnabled: true,
  creditsEnabled: true,
  creditsDiscountEnabled: true,
  dayPassesEnabled: true,
  chargeCardEnabled: true,
  taxEnabled: true,
};

/** Locations have status fields for every integration. */
const disconnectedIntegrations: Partial<Organization> = Object.assign(
  {},
  ...INTEGRATION_SERVICES.map(getFieldsAfterDisconnecting),
);

const sharedOrganizationFields: Partial<Organization> = {
  networkRef: 'network-1',
  locale: 'en',
  descriptionLocale: 'en',
  roomBookingPeriod: 'BOOKING_PERIOD_THREE_MONTHS',
  deskBookingPeriod: 'BOOKING_PERIOD_THREE_MONTHS',
  roomBookForFree: ORGANIZATION_ROOM_BOOK_FOR_FREE_UNLIMITED,
  billingCycleAnchor: 'any',
  billDueDays: 14,
  invitationEmailEnabled: true,
  altCurrencies: [],
  ...openHours,
  ...visibilities,
  ...disconnectedIntegrations,
};

const locations: Organization[] = [
  {
    ...sharedOrganizationFields,
    ...allFeaturesOn,
    id: 'harbor-pier',
    roomsVisibilityType: 'public',
    title: 'Harbor Pier',
    address: 'Am Sandtorkai 12, 20457 Hamburg',
    timezoneId: 'Europe/Berlin',
    currencyCode: 'EUR',
    taxRate: 19,
    taxIsInclusive: true,
    altCurrencies: [
      {
        id: 'harbor-pier-usd',
        organizationRef: 'harbor-pier',
        currencyCode: 'USD',
        exchangeRate: 1.08,
        isAutoUpdate: true,
      },
    ],
    description:
      'Four floors above the water, with quiet corners, a **roof terrace** and the best coffee on the quay.\n\nThe front desk is there from 8 to 18.',
    phoneNumber: '+494055501234',
    email: 'pier@example.com',
    link: 'https://example.com/harbor-pier',
    billingAddress: 'Harbor Pier GmbH\nAm Sandtorkai 12\n20457 Hamburg\nVAT DE000000000',
    bankDetails: 'Harbor Pier GmbH\nIBAN DE00 0000 0000 0000 0000 00',
    wifiSSID: 'Harbor Pier',
    wifiPassword: 'high-tide-at-noon',
    policyDetails: 'Bookings can be canceled free of charge up to two hours before they start.',
    archilogicConnectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED,
    archilogicPublishableAccessToken: 'harbor-pier-plans',
    kisiConnectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED,
    stripeConnectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED,
    paypalConnectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED,
    saltoKSConnectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED,
    googleConnectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED,
    mailchimpConnectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED,
    mailchimpSyncStatus: INTEGRATION_SYNC_STATUS_ERROR,
    printersIntegrationType: PRINTERS_INTEGRATION_SINDOH,
  },
  {
    ...sharedOrganizationFields,
    ...allFeaturesOn,
    id: 'old-town-studios',
    title: 'Old Town Studios',
    address: '8 Brick Lane, London E1 6PU',
    timezoneId: 'Europe/London',
    currencyCode: 'GBP',
    taxRate: 20,
    taxIsInclusive: false,
    closedDays: ['12-25', '12-26', '01-01'],
    description: 'Studios for people who make things, around a yard full of plants.',
    wifiSSID: 'Old Town',
    wifiPassword: 'under-the-fig-tree',
    iwConnectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED,
    googleConnectionStatus: INTEGRATION_CONNECTION_STATUS_INCOMPLETE,
  },
  {
    ...sharedOrganizationFields,
    id: 'riverside-lofts',
    title: 'Riverside Lofts',
    address: '210 Water Street, Brooklyn, NY 11201',
    timezoneId: 'America/New_York',
    currencyCode: 'USD',
    roomBookingEnabled: true,
    deskBookingEnabled: true,
    eventsEnabled: true,
    streamEnabled: true,
    supportEnabled: true,
    supportVisibilityType: 'public',
    description: 'High windows, long tables and a view of the bridge.',
  },
  {
    ...sharedOrganizationFields,
    id: 'garden-house',
    title: 'Garden House',
    address: '서울특별시 종로구 북촌로 21',
    timezoneId: 'Asia/Seoul',
    currencyCode: 'KRW',
    locale: 'ko',
    descriptionLocale: 'ko',
    informationVisibilityType: 'members',
    roomBookingEnabled: true,
    description: '조용한 정원이 있는 작업실입니다.',
  },
];

export const createData = (addPicture: AddPicture): OrganizationsData => ({
  organizations: locations.map((location, index) => ({
    ...location,
    // Cloned because each server edits its own.
    altCurrencies: location.altCurrencies?.map((altCurrency) => ({ ...altCurrency })),
    media: [drawHouse(index), drawRoom(index + 1), drawDesk(index + 2)].map((picture, position) => {
      const key = `${location.id}-${position}`;
      return { key, url: addPicture(key, picture), mime: 'image/svg+xml', width: 1600, height: 800 };
    }),
  })),
});
