import type { FastifyInstance } from 'fastify';
import * as exceptions from '@/data/api/exceptions';
import { HOUR } from '@/data/dates/durations';
import { isObject } from './fields';
import { createFileUrl } from './files';
import { parseObject } from './records';

/*
 * An operator's own server may support only the documented API, and may format its responses differently.
 * `npm start -- --plain` makes the mock server behave like that. This file lists the undocumented features, and how the
 * app benefits from them. README.md recommends the most useful ones.
 */

/** Undocumented parts of requests. They prevent duplicates, and changes based on outdated values. */
const undocumentedRequestFields = {
  /**
   * Prevents duplicates when the app repeats a request whose response was lost. Without this header, the app searches
   * for the result first.
   */
  headers: [
    'idempotency-key',
    // CSRF protection: an image or link in a post can't sign users out.
    'accept',
    'sec-fetch-dest',
  ],
  /**
   * The price and the values shown to the user. Without them, the app can only refetch and compare them before it sends
   * the request.
   */
  body: ['price', 'seen'],
  /** The same for DELETE requests, which have no body. */
  query: ['companyPermission', 'companyRef', 'grossAmount', 'subscriptionRef', 'total'],
};

/** Undocumented error types. Without them, the app shows a generic message. */
const undocumentedErrorTypes: unknown[] = [
  exceptions.EXCEPTION_BOOKING_DAY_PASSES_BALANCE_INVALID,
  exceptions.EXCEPTION_BOOKING_MOVED,
  exceptions.EXCEPTION_CHANGED_MEANWHILE,
  exceptions.EXCEPTION_MEMBERSHIP_HAS_BOOKINGS,
  exceptions.EXCEPTION_MEMBERSHIP_HAS_OPEN_BILLS,
  exceptions.EXCEPTION_NO_OTHER_ADMINISTRATOR,
  exceptions.EXCEPTION_ORGANIZATION_NEEDS_ADMINISTRATOR,
  exceptions.EXCEPTION_PLAN_NOT_FOR_SIGN_UP,
  exceptions.EXCEPTION_SUBSCRIPTION_NOT_FOUND,
  exceptions.EXCEPTION_VISIT_NOT_CHECKED_IN,
];

/** Other servers may use different status codes: 422 for conflicts, and 400 for most other errors. */
const alternativeStatusCodes: Record<number, number> = { 404: 404, 409: 422 };

const billItemFields = 'amount company currencyCode grossAmount taxIsInclusive taxRate';
const billedPeriodFields = 'endDate startDate title';
/** `roomBooking` is also a section of the notification settings, with these fields. */
const notificationSwitchFields = 'createdByAdmin createdByMember createdByNetworkMember createdByPublic deleted';
const soldItemFields = 'deleteDate endDate membershipRefDeletedBy organizationRef startDate userDeletedBy userOwner';

/** Lines of invoices and transactions, which contain the sold item. Names are without the last "s". */
const sales = [
  ...['billItem', 'upcomingItem', 'transactionsMoney'],
  ...['transactionCredit', 'transactionsCredit', 'transactionDayPasse', 'transactionsDayPasse'],
];

/**
 * Documented fields by record name, or by `parent.record` for nested records. `item` is the parent of records on the
 * home page. Undocumented fields save the app a request, or let a page show more.
 */
const documentedFields: Record<string, string> = {
  roomBooking: `${notificationSwitchFields} attendees billItem dateEnd dateStart deleteDate gcalEventLink id isCheckedIn isCheckInRequired isGCalImported membershipRefDeletedBy membershipRefOwner memo organizationRef paymentType purchaseStatus refundThreshold room roomRef title transaction userCreator userDeletedBy userName userOwner`,
  'roomBooking.billItem': billItemFields,
  'roomBooking.room': 'coverUrl organization title',
  'deskBooking.billItem': billItemFields,
  'deskBooking.desk': 'coverUrl organization title',
  'eventUser.billItem': billItemFields,
  'eventUser.event': 'coverUrl endDate location organization refundThreshold startDate title',
  'serviceApplication.service': 'coverUrl title',
  'serviceApplication.serviceOption': 'title',
  'visit.organization': 'address timezoneId title',
  refund: 'credits money',
  proratedInterval: 'moneyGrossAmount',
  message: 'attachment createDate id text userRefReceiver userRefSender',

  'item.deskBooking': 'deleteDate desk endDate id organizationRef seats startDate transaction',
  'item.eventTicket': 'event id transaction',
  'eventTicket.event': 'endDate location organization startDate title',
  'item.invoice': 'amount companyRef currencyCode id organizationRef title',
  'item.roomBooking': 'dateEnd dateStart deleteDate id organizationRef room title transaction',
  'item.visit': 'checkInDate code date id organization',
  'item.visit.organization': 'title visitorsCheckOutEnabled',

  'notification.deskBooking': 'id',
  'notification.organization': 'id title',
  'notification.roomBooking': 'id',

  bill: 'altAmount altCurrencyCode amount amountWithUpcomingItems autoChargeFailed companyRef createDate currencyCode endDate finalizeDate id isActive isAutoChargeAvailable isAutoFinalizeEnabled isPrepaid membershipRef organizationRef paymentMethod paymentType pdfUrl timezoneId title transaction upcomingItems voidDate',
  billItem:
    'altCurrencyCode altGrossAmount altTaxAmount amount billRef createDate creditOption currencyCode custom description deskBooking eventUser grossAmount id membershipRefCreatedBy order organizationRef plan planAddon quantity roomBooking taxAmount taxIsInclusive taxRate type userCreatedBy',
  ...Object.fromEntries(
    sales.flatMap((sale) => [
      [`${sale}.creditOption`, 'amount'],
      [`${sale}.deskBooking`, `desk ${soldItemFields}`],
      [`${sale}.eventUser`, `event ${soldItemFields}`],
      [`${sale}.plan`, billedPeriodFields],
      [`${sale}.planAddon`, billedPeriodFields],
      [`${sale}.roomBooking`, `room ${soldItemFields}`],
    ]),
  ),
};

/** Undocumented fields of all other records. */
const undocumentedFields = [
  // Amounts due in former currencies.
  'billBalancesFormer',
  // Price and benefits of the subscription period that is already paid. Later changes of the subscription don't affect
  // them.
  'planIntervalTerms',
  // Price and benefits of prorated periods, except for the credits of the current one.
  'planProratedPeriods',
];

/** Returns a response without its undocumented fields. `path` contains the names of the record and its parents. */
function removeUndocumentedFields(value: unknown, path: string[]): unknown {
  if (Array.isArray(value)) return value.map((each) => removeUndocumentedFields(each, path));
  if (!isObject(value)) return value;
  const fields = getDocumentedFields(path) ?? Object.keys(value).filter((field) => !undocumentedFields.includes(field));
  return Object.fromEntries(
    fields.map((field) => [field, removeUndocumentedFields(value[field], [...path, field.replace(/s$/, '')])]),
  );
}

/** Returns the fields of the most specific entry, such as `item.visit` before `visit`. */
const getDocumentedFields = (path: string[]) =>
  path
    .map((_, start) => documentedFields[path.slice(start).join('.')])
    .find(Boolean)
    ?.split(' ');

const isoDatePattern = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d(\.\d+)?Z$/;
const UTC_OFFSET = 2 * HOUR;
let signatureCount = 0;

/** Milliseconds until the server gets a payment provider's confirmation. The payer is redirected back before. */
export const PAYMENT_DELAY = 30_000;

/**
 * Returns equivalent values in other formats: dates with a UTC offset and without milliseconds, null instead of empty
 * strings, and image URLs with a signature that changes in each response.
 */
function convertToEquivalentFormats(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(convertToEquivalentFormats);
  if (isObject(value))
    return Object.fromEntries(
      Object.entries(value).map(([field, member]) => [field, convertToEquivalentFormats(member)]),
    );
  if (typeof value !== 'string') return value ?? null;
  if (isoDatePattern.test(value)) return `${new Date(Date.parse(value) + UTC_OFFSET).toISOString().slice(0, 19)}+02:00`;
  if (!/\s/.test(value) && value.startsWith(createFileUrl(''))) return `${value}?signature=${++signatureCount}`;
  return value.trim() || null;
}

/** Page length of all paginated lists, whatever limit the app requests. */
const PAGE_LENGTH = 5;

/** The server defines the order of all lists in responses with one of these fields. */
const listsInServerOrder = ['searchQueryNext', 'paymentMethods', 'items', 'cycles'];

/** Reverses all other lists: the app sorts them itself. */
const reverseUnorderedLists = (response: object) =>
  listsInServerOrder.some((name) => name in response)
    ? response
    : Object.fromEntries(
        Object.entries(response).map(([field, value]) => [field, Array.isArray(value) ? value.toReversed() : value]),
      );

/** Limits a WebSocket message to the documented API. Error messages then don't say which request has failed. */
export function removeUndocumentedMessageFields(message: object): object {
  const { requestId, ...reduced } = parseObject(convertToEquivalentFormats(removeUndocumentedFields(message, [])));
  return reduced.type === 'error' ? reduced : { ...reduced, requestId };
}

/** Limits all endpoints of a scope to the documented API. */
export function limitToDocumentedApi(scope: FastifyInstance) {
  const removeFields = (sent: unknown, names: string[]) => {
    for (const name of names) delete parseObject(sent)[name];
  };
  scope.addHook('preHandler', async ({ body, headers, method, query }) => {
    removeFields(headers, undocumentedRequestFields.headers);
    removeFields(body, undocumentedRequestFields.body);
    if (method === 'DELETE') removeFields(query, undocumentedRequestFields.query);
    if (method === 'GET') parseObject(query).limit = String(PAGE_LENGTH);
  });
  scope.addHook('preSerialization', async ({ method }, reply, payload) => {
    const { statusCode } = reply;
    // Only the response to a cancellation contains a refund.
    if (method === 'PUT') removeFields(payload, ['refund']);
    if (statusCode < 400) {
      if (method === 'POST') reply.code(201);
      return convertToEquivalentFormats(reverseUnorderedLists(parseObject(removeUndocumentedFields(payload, []))));
    }
    if (statusCode > 401 && statusCode < 500) reply.code(alternativeStatusCodes[statusCode] ?? 400);
    const { type, ...error } = parseObject(payload);
    return { ...error, type: undocumentedErrorTypes.includes(type) ? exceptions.EXCEPTION_INVALID_PARAMS : type };
  });
  // Responses without data have an empty body.
  scope.addHook('onSend', async (_request, _reply, payload) => (payload === '{}' ? '' : payload));
}
