import type { FastifyInstance } from 'fastify';
import * as exceptions from '@/data/api/exceptions';
import { readObject } from './records';

/*
 * An operator's own server knows what is agreed with the app, and perhaps no more. `npm start -- --plain` makes this one
 * forget whatever else it knows, which stands here with what the app has from it. README.md recommends the best of it.
 */

/** Beside what is bought, changed or decided: a server that knows it never does so twice, or for another price. */
const requests = {
  /** The same order, sent again because its answer got lost, is made once. Otherwise the app looks whether it was made. */
  headers: ['idempotency-key'],
  /** What somebody saw, and at which price. Otherwise the app only looks right before whether that still holds. */
  body: ['price', 'seen'],
  /** The same for what is deleted, which has no body. */
  query: ['companyPermission', 'companyRef', 'grossAmount', 'subscriptionRef', 'total'],
};

/** Refusals with a text of their own. Otherwise people read that something went wrong. */
const refusals: unknown[] = [
  exceptions.EXCEPTION_BOOKING_DAY_PASSES_BALANCE_INVALID,
  exceptions.EXCEPTION_BOOKING_MOVED,
  exceptions.EXCEPTION_CHANGED_MEANWHILE,
  exceptions.EXCEPTION_MEMBERSHIP_HAS_OPEN_BILLS,
  exceptions.EXCEPTION_NO_OTHER_ADMINISTRATOR,
  exceptions.EXCEPTION_ORGANIZATION_NEEDS_ADMINISTRATOR,
  exceptions.EXCEPTION_PLAN_NOT_FOR_SIGN_UP,
  exceptions.EXCEPTION_SUBSCRIPTION_NOT_FOUND,
  exceptions.EXCEPTION_VISIT_NOT_CHECKED_IN,
];

const billItem = 'amount company currencyCode grossAmount taxIsInclusive taxRate';

/**
 * What is agreed of records, by their name or by the record that they stand in. Whatever else this server sends of them
 * saves the app a question, or lets a page say more.
 */
const agreed: Record<string, string> = {
  roomBooking:
    'attendees billItem dateEnd dateStart deleteDate endDate gcalEventLink id isCheckedIn isCheckInRequired isGCalImported membershipRefDeletedBy membershipRefOwner memo organizationRef paymentType purchaseStatus refundThreshold room roomRef startDate title transaction userCreator userDeletedBy userName userOwner',
  'roomBooking.billItem': billItem,
  'roomBooking.room': 'coverUrl organization title',
  'deskBooking.billItem': billItem,
  'deskBooking.desk': 'coverUrl organization title',
  'eventUser.billItem': billItem,
  'eventUser.event': 'coverUrl endDate location organization refundThreshold startDate title',
  'serviceApplication.service': 'coverUrl title',
  'serviceApplication.serviceOption': 'title',
};

/**
 * What this server alone tells: of invoices, who gets them by mail and who has to see to them, of chats, that nobody has
 * looked at them, and of messages, which id the app gave them.
 */
const isExtra = (name: string, value: unknown) =>
  ['billBalancesFormer', 'hasRecipients', 'isOwn', 'tempId'].includes(name) ||
  (name === 'seenDateOwner' && value === null);

/** An answer without what is not agreed. `name` is the record's. */
function reduce(value: unknown, name = ''): unknown {
  if (Array.isArray(value)) return value.map((each) => reduce(each, name));
  if (typeof value !== 'object' || value === null) return value;
  const fields = agreed[name]?.split(' ');
  return Object.fromEntries(
    Object.entries(value)
      .filter(([field, member]) => !isExtra(field, member) && (!fields || fields.includes(field)))
      .map(([field, member]) => {
        const [holder] = name.split('.').slice(-1);
        const own = field.replace(/s$/, '');
        return [field, reduce(member, `${holder}.${own}` in agreed ? `${holder}.${own}` : own)];
      }),
  );
}

/** A frame of a socket: one that refuses something doesn't say what. */
export function reduceFrame(frame: object): object {
  const { requestId, ...reduced } = readObject(reduce(frame));
  return reduced.type === 'error' ? reduced : { ...reduced, requestId };
}

/** Makes the calls of a scope know no more than what is agreed. */
export function speakPlainly(scope: FastifyInstance) {
  const forget = (sent: unknown, names: string[]) => {
    for (const name of names) delete readObject(sent)[name];
  };
  scope.addHook('preHandler', async ({ body, headers, method, query }) => {
    forget(headers, requests.headers);
    forget(body, requests.body);
    if (method === 'DELETE') forget(query, requests.query);
  });
  scope.addHook('preSerialization', async (_request, reply, payload) => {
    const { statusCode } = reply;
    if (statusCode < 400) return reduce(payload);
    if (statusCode > 401 && statusCode < 500) reply.code(400);
    const { type, ...refusal } = readObject(payload);
    return { ...refusal, type: refusals.includes(type) ? exceptions.EXCEPTION_INVALID_PARAMS : type };
  });
  // What has nothing to tell says nothing.
  scope.addHook('onSend', async (_request, _reply, payload) => (payload === '{}' ? '' : payload));
}
