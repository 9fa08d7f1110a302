import type { FastifyInstance } from 'fastify';
import * as exceptions from '@/data/api/exceptions';
import { HOUR } from '@/data/dates/durations';
import { createFileUrl } from './files';
import { parseObject } from './records';

/*
 * An operator's own server knows what is agreed with the app, and perhaps no more, and says it in its own way.
 * `npm start -- --plain` makes this one forget whatever else it knows, which stands here with what the app has from it:
 * README.md recommends the best of it. It also takes on habits that others may have, and that mean nothing.
 */

/** Beside what is bought, changed or decided: a server that knows it never does so twice, or for another price. */
const requestFieldsOnlyHere = {
  /** The same order, sent again because its answer got lost, is made once. Otherwise the app looks whether it was made. */
  headers: [
    'idempotency-key',
    // A picture or a link in a post, which leads to the address of the sign-out, signs nobody out.
    'accept',
    'sec-fetch-dest',
  ],
  /** What somebody saw, and at which price. Otherwise the app only looks right before whether that still holds. */
  body: ['price', 'seen'],
  /** The same for what is deleted, which has no body. */
  query: ['companyPermission', 'companyRef', 'grossAmount', 'subscriptionRef', 'total'],
};

/** Refusals with a text of their own. Otherwise people read that something went wrong. */
const documentedErrorTypes: unknown[] = [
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

/** A conflict may have another status, too. All others are refused with 400. */
const otherStatuses: Record<number, number> = { 404: 404, 409: 422 };

const billItem = 'amount company currencyCode grossAmount taxIsInclusive taxRate';
const billedPeriod = 'endDate startDate title';
/** In the settings of notifications, `roomBooking` names these. */
const notificationSwitches = 'createdByAdmin createdByMember createdByNetworkMember createdByPublic deleted';

/**
 * What is agreed of records, by their name or by the record that they stand in. Whatever else this server sends of them
 * saves the app a question, or lets a page say more.
 */
const documentedFields: Record<string, string> = {
  roomBooking: `${notificationSwitches} attendees billItem dateEnd dateStart deleteDate endDate gcalEventLink id isCheckedIn isCheckInRequired isGCalImported membershipRefDeletedBy membershipRefOwner memo organizationRef paymentType purchaseStatus refundThreshold room roomRef startDate title transaction userCreator userDeletedBy userName userOwner`,
  'roomBooking.billItem': billItem,
  'roomBooking.room': 'coverUrl organization title',
  'deskBooking.billItem': billItem,
  'deskBooking.desk': 'coverUrl organization title',
  'eventUser.billItem': billItem,
  'eventUser.event': 'coverUrl endDate location organization refundThreshold startDate title',
  'billItem.plan': billedPeriod,
  'billItem.planAddon': billedPeriod,
  'upcomingItem.plan': billedPeriod,
  'upcomingItem.planAddon': billedPeriod,
  'serviceApplication.service': 'coverUrl title',
  'serviceApplication.serviceOption': 'title',
  refund: 'credits money',
  proratedInterval: 'moneyGrossAmount',
  message: 'attachment createDate id text userRefReceiver userRefSender',
};

/** What this server alone tells. */
const undocumentedFields = [
  // What somebody owes in another currency.
  'billBalancesFormer',
  // What the period of a subscription costs and grants that is paid, whatever was agreed on since.
  'planIntervalTerms',
  // What a shortened period costs and grants, except for its credits.
  'planProratedTerms',
  // Of an invoice: that nobody gets it by mail, who pays it, and what has been corrected.
  ...['hasRecipients', 'payerName', 'corrected', 'corrections', 'correctedBillTitle', 'formerAmount'],
];

/** An answer without what is not agreed. `name` is the record's. */
function removeUndocumentedFields(value: unknown, name = ''): unknown {
  if (Array.isArray(value)) return value.map((each) => removeUndocumentedFields(each, name));
  if (!isObject(value)) return value;
  const fields =
    documentedFields[name]?.split(' ') ?? Object.keys(value).filter((field) => !undocumentedFields.includes(field));
  return Object.fromEntries(
    fields.map((field) => {
      const [holder] = name.split('.').slice(-1);
      const own = field.replace(/s$/, '');
      return [
        field,
        removeUndocumentedFields(value[field], `${holder}.${own}` in documentedFields ? `${holder}.${own}` : own),
      ];
    }),
  );
}

const isObject = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

const isoDatePattern = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d(\.\d+)?Z$/;
const UTC_OFFSET = 2 * HOUR;
let signatureCount = 0;

/** Milliseconds until the server gets a payment provider's confirmation. The payer is redirected back before. */
export const PAYMENT_DELAY = 30_000;

/** The same in other words: moments to the second and in a zone, null for nothing, and pictures that are signed anew. */
function reformatValues(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(reformatValues);
  if (isObject(value))
    return Object.fromEntries(Object.entries(value).map(([field, member]) => [field, reformatValues(member)]));
  if (typeof value !== 'string') return value ?? null;
  if (isoDatePattern.test(value)) return `${new Date(Date.parse(value) + UTC_OFFSET).toISOString().slice(0, 19)}+02:00`;
  if (!/\s/.test(value) && value.startsWith(createFileUrl(''))) return `${value}?signature=${++signatureCount}`;
  return value.trim() || null;
}

/** Of all lists that come in pages, however many records somebody asks for. */
const PAGE_LENGTH = 5;

/** Of these the server says what comes first: the pages of a history, ways to pay, and what comes up. */
const listsInServerOrder = ['searchQueryNext', 'paymentMethods', 'items'];

/** Everything else the app sorts by itself. */
const shuffleLists = (answer: object) =>
  listsInServerOrder.some((name) => name in answer)
    ? answer
    : Object.fromEntries(
        Object.entries(answer).map(([field, value]) => [field, Array.isArray(value) ? value.toReversed() : value]),
      );

/** A frame of a socket: one that refuses something doesn't say what. */
export function reduceSocketMessage(frame: object): object {
  const { requestId, ...reduced } = parseObject(reformatValues(removeUndocumentedFields(frame)));
  return reduced.type === 'error' ? reduced : { ...reduced, requestId };
}

/** Makes the calls of a scope know no more than what is agreed, and say it in their own way. */
export function limitToDocumentedApi(scope: FastifyInstance) {
  const forget = (sent: unknown, names: string[]) => {
    for (const name of names) delete parseObject(sent)[name];
  };
  scope.addHook('preHandler', async ({ body, headers, method, query }) => {
    forget(headers, requestFieldsOnlyHere.headers);
    forget(body, requestFieldsOnlyHere.body);
    if (method === 'DELETE') forget(query, requestFieldsOnlyHere.query);
    if (method === 'GET') parseObject(query).limit = String(PAGE_LENGTH);
  });
  scope.addHook('preSerialization', async ({ method }, reply, payload) => {
    const { statusCode } = reply;
    // Only a cancellation tells what comes back.
    if (method === 'PUT') forget(payload, ['refund']);
    if (statusCode < 400) {
      if (method === 'POST') reply.code(201);
      return reformatValues(shuffleLists(parseObject(removeUndocumentedFields(payload))));
    }
    if (statusCode > 401 && statusCode < 500) reply.code(otherStatuses[statusCode] ?? 400);
    const { type, ...refusal } = parseObject(payload);
    return { ...refusal, type: documentedErrorTypes.includes(type) ? exceptions.EXCEPTION_INVALID_PARAMS : type };
  });
  // What has nothing to tell says nothing.
  scope.addHook('onSend', async (_request, _reply, payload) => (payload === '{}' ? '' : payload));
}
