/*
 * Builds one set of sample parameters for the modal screens that cannot open without any. A mapped
 * type selects those screens from the app's navigation types, and the factory declares it as its
 * return type, so the compiler checks the object literal against it. The factory looks records up
 * in the sample data, groups those that belong together, and reuses the groups for several
 * screens. Apart from the copied credit option, screens receive the same record objects that the
 * sample data holds, so changing one of them changes the data too.
 */
import { getDateObject } from '@/data/dates/dates';
import { type ConnectModal, integrationServices } from '@/data/records/integrationServices';
import { createObservable } from '@/data/store/createObservable';
import { STEP_1_WELCOME } from '@/features/session/rules/welcomeSteps';
import type { Data } from '../../server/data/data';

/**
 * React Navigation declares this interface in a global namespace, and an app extends it with its
 * own screens. That is why no import is needed here.
 */
type ModalParameters = ReactNavigation.RootParamList;

/**
 * The parameters of all modal screens that require some. The type checker reports a new screen that is missing here.
 */
export type RequiredModalParameters = {
  /**
   * Mapping a name to never removes it from the type. A screen with parameters of type { id:
   * string } stays, while one that also accepts undefined, such as { id: string } | undefined, is
   * dropped because it can open without parameters.
   */
  [Name in keyof ModalParameters as undefined extends ModalParameters[Name] ? never : Name]: ModalParameters[Name];
};

/**
 * Fills the callback parameters that a screen requires, so that the screen can call them without
 * any effect.
 */
const noop = () => undefined;

/** Creates parameters for all modal screens from the sample data. */
export function createModalParameters(data: Data, email = ''): RequiredModalParameters {
  // Finds the first record that contains the text as a complete string, at any depth. The callers
  // can therefore search by id, reference or title without naming the field. The first match wins,
  // so the order of the sample data decides which record a screen gets.
  const find = <Record>(records: Record[], text: string): Record => {
    // The quotes around the text prevent partial matches: a search for harbor-pier does not match
    // a record that only contains harbor-pier-2. Text with a quote or a backslash would not match,
    // because JSON escapes these characters.
    const record = records.find((each) => JSON.stringify(each).includes(`"${text}"`));
    // Failing here names the missing text. Otherwise a screen would open with an undefined record
    // and fail in a place that is harder to trace.
    if (!record) throw new Error(`The sample data has no ${text}.`);
    return record;
  };
  // The account wraps the user, and the screens expect only the user. Without an email, the
  // account that is named here is used. An email that no account contains makes the lookup throw.
  const user = find(data.accounts, email || 'ben@example.com').user;
  const organization = find(data.organizations, 'harbor-pier');
  // This booking also determines the room below, so a different first booking in the sample data
  // changes both.
  const booking = find(data.roomBookings, 'harbor-pier');
  // Following the reference of the booking gives a matching pair. A separate search by location
  // could return a room that the booking doesn't belong to.
  const room = find(data.rooms, booking.roomRef);
  const deskBooking = find(data.deskBookings, 'harbor-pier');
  // The desk follows from its booking for the same reason as the room above.
  const desk = find(data.desks, deskBooking.deskRef);
  // Two fields have to match, which the text search cannot express. Unlike that search, this one
  // doesn't throw: for a user who is not a member of the location the result is undefined, and the
  // code below has to allow for that.
  const membership = data.memberships.find(
    ({ userRef, organizationRef }) => userRef === user.id && organizationRef === organization.id,
  );
  // The whole title is necessary, because the closing quote is part of the search. A shortened
  // title would throw.
  const event = find(data.events, 'Repair Café: Bring What Is Broken, and Somebody Who Likes to Take Things Apart');
  const ofEvent = { event, organization };
  // Shared by the screens that need the viewer's membership along with the location. The
  // membership can be undefined here.
  const place = { membership, organization, organizationId: organization.id };
  const ofRoom = { ...place, room };
  // The currency screens take the id and the currency code instead of the whole organization.
  const ofCurrencies = { organizationId: organization.id, organizationCurrencyCode: organization.currencyCode };
  const organizationId = organization.id;
  const benefit = find(data.benefits, 'harbor-pier');
  const product = find(data.products, 'harbor-pier');
  // Searching only the options of this product guarantees that the two belong together. It throws
  // if the first product of the location has no option with this text.
  const productOption = find(product.options, 'Filter');
  // The spread makes a copy, so the discounted price of 40 reaches the screens without changing
  // the record in the sample data.
  const creditOption = { ...find(data.creditOptions, 'harbor-pier'), priceDiscounted: 40 };
  // The four screens that charge or give credits and day passes share this object. The default
  // value is text, not a number, and the owner's membership is undefined if the user has none.
  const balance = {
    organization,
    membershipRefOwner: membership?.id,
    transactions: { organizationRef: organization.id, userRef: user.id },
    defaultValue: '10',
    isExpiring: false,
    message: 'So much of it.',
    pageCloseBeforeCallback: noop,
  };
  // Each room repeats its id as key and value, and its title as label, so that one list serves
  // both the screen for several choices and the screen for a single one.
  const items = data.rooms.map(({ id, title }) => ({ id, key: id, title, label: title, value: id }));
  // Prefers a visit that the user hosts, and otherwise takes the first one. The sample data must
  // contain at least one visit, since its id is read below.
  const visit = data.visits.find(({ userRefHost }) => userRefHost === user.id) ?? data.visits[0]!;
  // Ten days from now, at the current time of day: 10 × 86,400,000 ms. Calculating from the
  // current time keeps the new booking in the future whenever the tests run. Its end is 3,600,000
  // ms later, which makes it one hour long.
  const day = Date.now() + 10 * 86_400_000;

  // All screens that connect an integration receive this same object.
  const connect = { organizationId, pageCloseBeforeCallback: noop };
  // Creates a pair of screen name and parameters for each integration with a screen for
  // connecting. Other services return an empty array, which flatMap removes. A service that gains
  // such a screen is included without a change here.
  const connectModals = Object.values(integrationServices).flatMap((service) =>
    'connectModal' in service ? [[service.connectModal, connect]] : [],
  );

  // Object.fromEntries only yields general string keys, so the cast tells the compiler which
  // screens the pairs cover. The compiler doesn't verify that claim. The pairs come first, which
  // lets an entry written out below replace a pair of the same name.
  return {
    ...(Object.fromEntries(connectModals) as Record<ConnectModal, typeof connect>),
    ModalAccountEdit: { userLoggedIn: user },
    ModalAccountPrivacy: { userLoggedIn: user },
    ModalApplicationWelcome: { userLoggedIn: user, step: STEP_1_WELCOME },
    ModalDeskBookings: { deskBookings: [deskBooking] },
    ModalMembershipCompanyRequestCreate: { companyId: 'brightside', organizationId },
    ModalMembershipCompanyRequestDetails: { membershipRequest: data.membershipRequests[0]! },
    ModalMultiselectNative: { choice: createObservable({ items, onItemsSelect: noop }), itemsIdsSelected: [] },
    ModalOrganizationAlternativeCurrencyAdd: { ...ofCurrencies, organizationAltCurrencies: [] },
    ModalOrganizationAlternativeCurrencyEdit: { ...ofCurrencies, altCurrency: organization.altCurrencies![0]! },
    ModalOrganizationAnalyticsReportCreate: { organizationId, timezoneId: organization.timezoneId },
    ModalOrganizationBenefitApplication: { applicationId: find(data.benefitApplications, 'harbor-pier').id },
    ModalOrganizationBenefitApply: { benefit, organizationId, onApplied: noop },
    ModalOrganizationBenefitCategoryCreate: { organizationId },
    ModalOrganizationBenefitCategoryEdit: { benefitCategory: find(data.benefitCategories, 'harbor-pier') },
    ModalOrganizationBenefitCreate: { organization },
    ModalOrganizationBenefitEdit: { organization, benefit },
    ModalOrganizationBillItemCreate: { organization, bill: find(data.bills, 'harbor-pier') },
    ModalOrganizationBillItemDetails: {
      organization,
      bill: find(data.bills, 'harbor-pier'),
      billItem: find(data.billItems, 'harbor-pier'),
    },
    ModalOrganizationBillItemEdit: {
      organization,
      bill: find(data.bills, 'harbor-pier'),
      billItem: find(data.billItems, 'harbor-pier'),
    },
    ModalOrganizationCommunityCompanyCreate: { organizationId, pageCloseBeforeCallback: noop },
    ModalOrganizationCommunityCompanyMembersAdd: { companyId: 'brightside', organizationId },
    ModalOrganizationCommunityUserCompanySelect: { membershipSelected: data.memberships[0]!, organizationId },
    ModalOrganizationCommunityUserInvite: { organization, organizationId, pageCloseBeforeCallback: noop },
    ModalOrganizationCommunityCompanySettings: { company: find(data.companies, 'harbor-pier'), organization },
    ModalOrganizationCommunityUserSettings: { membershipSelected: data.memberships[0]!, organization },
    ModalOrganizationEventCreate: { organization },
    ModalOrganizationEventEdit: ofEvent,
    ModalOrganizationEventHostsAdd: { eventId: event.id, organizationId: organization.id },
    ModalOrganizationEventJoin: ofEvent,
    ModalOrganizationEventTicket: { eventTicketId: find(data.eventUsers, user.id).id },
    ModalOrganizationCommunityCompanyPlanAssign: { ...place, company: find(data.companies, 'tidewater') },
    ModalOrganizationCommunityCompanyPlanEdit: { ...place, company: find(data.companies, 'brightside') },
    ModalOrganizationCommunityUserPlanAssign: {
      ...place,
      membershipSelected: data.memberships.find(({ planPeriod }) => !planPeriod)!,
    },
    ModalOrganizationCommunityUserPlanEdit: {
      ...place,
      membershipSelected: data.memberships.find(({ planPeriod }) => planPeriod)!,
    },
    ModalOrganizationCreditOptionCreate: { organization },
    ModalOrganizationCommunityCreditsCharge: balance,
    ModalOrganizationCommunityCreditsGive: balance,
    ModalOrganizationCommunityDayPassesCharge: balance,
    ModalOrganizationCommunityDayPassesGive: balance,
    ModalOrganizationCreditOptionPurchase: { organization, creditOption, membershipRefOwner: membership?.id },
    ModalOrganizationCreditOptionEdit: {
      organization,
      creditOption,
    },
    ModalOrganizationDeskBookingCreate: { ...place, desk, seats: 1, dateObject: getDateObject(2030) },
    ModalOrganizationDeskBookingEdit: { ...place, deskBooking },
    ModalOrganizationDeskCreate: { organization },
    ModalOrganizationDeskDetails: { ...place, desk },
    ModalOrganizationDeskEdit: { organization, desk },
    ModalOrganizationGuideCreate: { organizationId: organization.id, pageCloseCallback: noop },
    ModalOrganizationGuideUpdate: { organizationId: organization.id, guide: find(data.guides, 'harbor-pier') },
    ModalOrganizationInformationPolicyDetails: { policyDetails: organization.policyDetails ?? '' },
    ModalOrganizationInformationUpdate: { organization },
    ModalOrganizationFeedActivityCreate: { organizationId: organization.id },
    ModalOrganizationFeedActivityEdit: { activity: data.activities[0]! },
    ModalOrganizationFeedActivityLikes: { activity: data.activities[0]! },
    ModalOrganizationMembershipRequestUpdate: { membershipRequest: data.membershipRequests[0]!, userLoggedIn: user },
    ModalOrganizationPlanAddonCreate: { currencyCode: 'EUR', onPlanAddonCreate: noop },
    ModalOrganizationPlanAddonUpdate: {
      currencyCode: 'EUR',
      planAddon: { id: 'locker', title: 'Locker', amount: 12.5 },
      onPlanAddonDelete: noop,
      onPlanAddonUpdate: noop,
    },
    ModalOrganizationPlanCreate: { organization },
    ModalOrganizationPlanEdit: { organization, plan: data.plans[0]! },
    ModalOrganizationPlanSelect: { organization },
    ModalOrganizationPlanSubscribe: { organization, plan: data.plans[0]!, userLoggedIn: user, onSuccess: noop },
    ModalOrganizationProductApply: { organization, product, productOptionId: productOption.id },
    ModalOrganizationProductCategoryCreate: { organizationId },
    ModalOrganizationProductCategoryEdit: { productCategory: find(data.productCategories, 'harbor-pier') },
    ModalOrganizationProductCreate: { organization },
    ModalOrganizationProductEdit: { organization, service: product },
    ModalOrganizationProductOptionCreate: { organization, onSave: noop },
    ModalOrganizationProductOptionUpdate: { organization, productOption, onDelete: noop, onSave: noop },
    ModalOrganizationProductOrder: { orderId: find(data.orders, 'harbor-pier').id },
    ModalOrganizationRoomBookingCreate: {
      ...ofRoom,
      bookingInitialTimeFromMsec: day,
      bookingInitialTimeToMsec: day + 3_600_000,
    },
    ModalOrganizationRoomBookingEdit: { ...ofRoom, booking },
    ModalOrganizationRoomCreate: { organization },
    ModalOrganizationRoomDetails: ofRoom,
    ModalOrganizationRoomEdit: { organization, room },
    ModalOrganizationSchedule: { organization },
    ModalOrganizationSettingsRoomsScheduleDefault: { organization },
    ModalOrganizationSettingsRoomsSchedulePublic: { organization },
    ModalOrganizationSupportManagersUpdate: { organizationId },
    ModalOrganizationSupportTicketCreate: { organizationId },
    ModalOrganizationUserRequestToJoin: { organizations: data.organizations, userLoggedIn: user },
    ModalSettingsIntegrationIronWifiCaptivePortalConnect: connect,
    ModalSettingsIntegrationIronWifiCaptivePortalUpdate: {
      organizationId,
      iwCaptivePortal: data.captivePortals[0]!,
      pageCloseBeforeUpdateCallback: noop,
      pageCloseBeforeDisconnectCallback: noop,
    },
    ModalOrganizationVisit: { visitId: visit.id },
    ModalOrganizationVisitCheckInNative: { organizationId },
    ModalOrganizationVisitCheckOutNative: { organizationId },
    ModalOrganizationVisitCreate: {
      organizationId,
      membershipIsAdmin: true,
      timezoneId: organization.timezoneId,
      pageCloseCallback: noop,
    },
    ModalOrganizationVisitEdit: { visit, timezoneId: organization.timezoneId },
    ModalOrganizationVisitHostSelectNative: { organizationId, onSelect: noop },
    ModalOrganizationVisitorsContactsLeaveNative: { organizationId },
    ModalOrganizationVisitorsRequestCreateNative: { organizationId },
    ModalOrganizationTransaction: { organizationId, transactionCreditsId: 'transaction-1' },
    ModalPaymentMethodEdit: {
      payer: { companyRef: 'brightside' },
      paymentMethod: find(data.paymentMethods, 'brightside'),
      pageCloseBeforeCallback: noop,
    },
    ModalSearchAndroid: { render: () => null },
    ModalSelectItemsNative: { choice: createObservable({ items, onSelect: noop }) },
  };
}
