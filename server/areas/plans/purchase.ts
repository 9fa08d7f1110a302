/*
 * Quotes and sells plans of a location, either to the viewer's own membership or to a company.
 * Both entry points resolve the plan, its location and the possible subscriber with the same
 * helpers, so a quote and a sale use the same start date and first-period rules. A sale passes
 * through `buy` with three callbacks: `create` marks the subscriber as waiting, `onBought` starts
 * the subscription, and `remove` undoes the waiting state. The link between these stages is
 * `isSubscriptionPurchaseInProcess`, which blocks a second purchase while it is set. A newly
 * founded company carries a `deleteDate` until its payment completes.
 */
import {
  EXCEPTION_INVALID_PARAMS,
  EXCEPTION_ORGANIZATION_PLAN_ALREADY_PURCHASED,
  EXCEPTION_PAYMENT_METHOD_NOT_VALID,
} from '@/data/api/exceptions';
import { getDateObjectFromInTimezone, getDateStartInTimezone } from '@/data/dates/timeZones';
import { getPlanTerms } from '@/data/money/subscriptionTerms';
import type { Company } from '@/data/records/company';
import { type Membership, USER_COMPANY_MANAGER } from '@/data/records/membership';
import {
  NOTIFICATION_TYPE_COMPANY_PLAN_PURCHASED,
  NOTIFICATION_TYPE_MEMBERSHIP_PLAN_PURCHASED,
} from '@/data/records/notification';
import type { Plan } from '@/data/records/plan';
import { assertAllowed, findMembershipOfUser, findOrganization, isCompanyManager } from '../../access';
import type { Call } from '../../api';
import { type BillingPeriod, listBillingPeriods } from '../../billingPeriods';
import { leaveCompany } from '../../departures';
import { parseSingleLineText } from '../../fields';
import { addMember, findOrCreateMembership } from '../../members';
import { setPaymentStatus } from '../../money/gatewayPayments';
import { findPayersOfUser } from '../../money/payers';
import { setDefaultInvoiceCard } from '../../money/paymentMethods';
import { getProratedPrice, prorateTerms } from '../../money/planBilling';
import { buy } from '../../money/purchases';
import { createQuote, type Offer } from '../../money/quotes';
import { startSubscription } from '../../money/subscriptions';
import { notifyAdministrators } from '../../notifications';
import { parseDate, parseObject, parseString, removeWhere } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import { serializeCompany } from '../companies/serialize';
import { serializeMembership } from '../memberships/serialize';
import { findVisiblePlan } from './access';

type PlanCall = Call<{ planId: string }>;

/** Returns the price of a plan for its start date, and the available payment methods. */
export function quotePlan(call: PlanCall) {
  const { organization, plan } = findPlanAndLocation(call);
  const known = findMembershipAndCompany(call, plan);
  const { company } = known;
  const isForCompany = call.query.isCompanyPurchase === 'true';
  const isWaiting = findSubscriber(call, known, isForCompany)?.isSubscriptionPurchaseInProcess;
  // A waiting subscriber still gets payment methods if the viewer has a pending purchase here,
  // because `purchasePlan` cancels that one before it checks for a subscription. If somebody
  // else's purchase holds the company, the list stays empty.
  const isAllowed =
    (!isForCompany || !company || isCompanyManager(call, company.id)) &&
    (!isWaiting || findPendingPurchase(call, plan));
  // The quoted price is that of a full period. A shorter first period is reported separately in
  // `proratedInterval`, which is left out when `share` is 1.
  const { paymentMethods, price } = createQuote(
    call,
    getPlanOffer(call, plan, { money: plan.price, companyRef: isForCompany ? company?.id : undefined }),
  );
  const { next, share } = getFirstPeriod(call, plan, parseStart(call, plan, call.query.startDate));
  const { planCredits: credits, planDayPasses: dayPasses } = prorateTerms(organization, getPlanTerms(plan), share);
  return {
    paymentMethods: isAllowed && organization.chargeCardEnabled ? paymentMethods : [],
    price,
    ...(share < 1 && {
      proratedInterval: {
        moneyGrossAmount: getProratedPrice(organization, plan.price, share).moneyGrossAmount,
        credits,
        dayPasses,
      },
      nextInterval: { startDate: next && new Date(next).toISOString() },
    }),
  };
}

/** Sells a plan to the viewer or the company that they manage. Founds a company if they don't have one. */
export function purchasePlan(call: PlanCall) {
  const { body, data } = call;
  const { organization, plan } = findPlanAndLocation(call);
  // Checked before the cancellation below, so a plan that is not for sale leaves an earlier
  // pending purchase as it is.
  if (!organization.chargeCardEnabled || !plan.selfSignupEnabled)
    throw new RequestError(EXCEPTION_PAYMENT_METHOD_NOT_VALID, 'This plan is not for sale.');

  // Has to run before the lookups below, because they must see the records as they are after the
  // cancellation.
  cancelPendingPurchase(call, plan);
  // The presence of `company` in the body decides who buys, whereas the quote takes this from the
  // `isCompanyPurchase` query parameter.
  const isForCompany = body.company !== undefined;
  const known = findMembershipAndCompany(call, plan);
  // Without a company anyone may go on, since the purchase then founds one. An existing company
  // accepts purchases from its managers only.
  if (isForCompany) assertAllowed(!known.company || isCompanyManager(call, known.company.id));
  const holder = findSubscriber(call, known, isForCompany);
  // `planPeriod` marks a holder that already has a plan. Only the chosen holder is checked, so a
  // member's own plan does not stop a purchase for their company.
  if (holder?.planPeriod || holder?.isSubscriptionPurchaseInProcess)
    throw new RequestError(EXCEPTION_ORGANIZATION_PLAN_ALREADY_PURCHASED, 'There is a subscription already.');

  const { billingAddress, title } = parseObject(isForCompany ? body.company : body.membership);
  // The title matters only when a company is about to be founded. A title of nothing but spaces is
  // refused too.
  if (isForCompany && !known.company && !parseSingleLineText(title).trim())
    throw new RequestError(EXCEPTION_INVALID_PARAMS, 'The company needs a name.');
  const start = parseStart(call, plan, body.startDate);
  const firstPeriod = getFirstPeriod(call, plan, start);
  // Keep the current terms, because the plan or the location's billing cycle can change before the payment is
  // completed.
  const { billingCycleAnchor } = organization;
  // `planDateEnd` is set only if `planRepeat` is exactly `false`, and then the plan ends with its
  // first period. If the field is missing, the end is null and the plan has no end date.
  const terms = {
    ...getPlanTerms(plan),
    planRef: plan.id,
    planTitle: plan.title,
    planPeriod: plan.period,
    planDateStart: new Date(start).toISOString(),
    planDateEnd: body.planRepeat === false ? new Date(firstPeriod.end).toISOString() : null,
    kisiGroupRef: plan.kisiGroupRef,
    saltoksAccessGroupRef: plan.saltoksAccessGroupRef,
  };

  // Charges the share of the price that falls in the first period. The object that `create`
  // returns is the item that the other two callbacks work on, so it must hold all the records they
  // need.
  const { item, paymentRequest } = buy(call, {
    ...getPlanOffer(call, plan, {
      money: getProratedPrice(organization, plan.price, firstPeriod.share).moneyAmount,
      companyRef: isForCompany ? known.company?.id : undefined,
    }),
    paymentType: parseString(body.paymentType),
    sold: plan,
    title: plan.title,
    create: ({ transaction }) => {
      // A company purchase needs a membership as well, because the founder is joined to the
      // company through it.
      const membership = findOrCreateMembership(data, {
        userRef: call.viewer.userRef,
        organizationRef: plan.organizationRef,
      });
      const company = isForCompany
        ? (known.company ?? createCompanyForPurchase(call, membership, parseSingleLineText(title)))
        : undefined;
      // The flag goes on the record that will hold the plan, and both `onBought` and `remove` must
      // clear it, or the holder could not buy again. An existing billing address is kept unless a
      // string was sent.
      Object.assign(company ?? membership, {
        isSubscriptionPurchaseInProcess: true,
        ...(typeof billingAddress === 'string' && { billingAddress }),
      });
      return { id: plan.id, company, membership, transaction };
    },
    // The order matters here: the `deleteDate` test must come before the date is cleared, and the
    // founder must rejoin before `companyPermission` is copied to `member`.
    onBought: ({ company, membership, transaction }, card) => {
      // If the founder was moved to another company before the payment was completed, move them back.
      if (company?.deleteDate) joinAsManager(membership, company);
      // Creates the membership again if it was deleted before the payment was completed.
      const member = addMember(call, membership);
      // Clearing `deleteDate` turns a founded company into a live one. The permission is copied
      // because `member` can be a different record from `membership` when the latter was deleted
      // in the meantime.
      if (company) {
        delete company.deleteDate;
        member.companyPermission = membership.companyPermission;
      }
      const subscriber = company ?? member;
      subscriber.isSubscriptionPurchaseInProcess = false;
      // Users who subscribe themselves get invoices automatically, because no administrator looks after them.
      subscriber.billAutoFinalize ??= true;
      // `??=` fills in missing values only, so a setting that was explicitly `false` stays
      // `false`.
      subscriber.billAutoPay ??= true;
      if (card) setDefaultInvoiceCard(data, subscriber, card);
      const planPaymentRef = transaction?.money?.id;
      // Uses the terms and the anchor captured at the time of the request, not the current values
      // of the plan and the location.
      startSubscription(data, subscriber, terms, { isBought: true, planPaymentRef, billingCycleAnchor });
      const type = company ? NOTIFICATION_TYPE_COMPANY_PLAN_PURCHASED : NOTIFICATION_TYPE_MEMBERSHIP_PLAN_PURCHASED;
      notifyAdministrators(call, organization.id, type, { company, plan });
    },
    remove: ({ company, membership }) => {
      (company ?? membership).isSubscriptionPurchaseInProcess = false;
      // Both conditions are needed: `deleteDate` shows that the company was never activated, and
      // `!known.company` that this purchase founded it. A company that existed before the purchase
      // is never removed here, even if it was deleted since.
      if (company?.deleteDate && !known.company) removeUnpaidCompany(call, membership, company);
    },
  });
  return {
    subscription: { transaction: item.transaction },
    membership: serializeMembership(call, item.membership),
    company: item.company && serializeCompany(call, item.company),
    paymentRequest,
  };
}

function findPlanAndLocation(call: PlanCall) {
  // The location is derived from the plan, so a request cannot combine a plan with the settings of
  // another location.
  const plan = findVisiblePlan(call, call.parameters.planId);
  return { plan, organization: findOrganization(call, plan.organizationRef) };
}

/** Returns the viewer's membership at the location, even a former one, and their company. */
function findMembershipAndCompany(
  { data, viewer }: Call,
  { organizationRef }: Plan,
): { membership?: Membership; company?: Company } {
  const membership = findMembershipOfUser(data, organizationRef, viewer.userRef);
  return { membership, company: findPayersOfUser(data, organizationRef, viewer.userRef, undefined)?.company };
}

/** The viewer's plan purchase whose payment is pending. */
const findPendingPurchase = ({ data, viewer }: Call, { organizationRef }: Plan) =>
  data.transactionsMoney.find(
    ({ createdByRef, goods, money, ...payment }) =>
      goods === 'Plan' &&
      money.status === 'PENDING' &&
      createdByRef === viewer.userRef &&
      payment.organizationRef === organizationRef,
  );

/** Cancels a pending purchase when the user buys again. They may have closed its payment page. */
function cancelPendingPurchase(call: Call, plan: Plan) {
  // The match is by viewer and location, not by plan. Buying plan B therefore also cancels a
  // pending payment for plan A at the same location.
  const open = findPendingPurchase(call, plan);
  if (open?.money.id) setPaymentStatus(call.data, open.money.id, 'FAILED');
}

/**
 * Returns the company or member that gets the plan, if it exists. Includes a company whose first payment is pending.
 */
const findSubscriber = (
  { data }: Call,
  { company, membership }: ReturnType<typeof findMembershipAndCompany>,
  isForCompany: boolean,
) =>
  isForCompany
    ? (company ??
      data.companies.find(
        ({ id, isSubscriptionPurchaseInProcess }) => isSubscriptionPurchaseInProcess && id === membership?.companyRef,
      ))
    : membership;

/** Creates a company that counts as deleted until its first plan is paid. */
function createCompanyForPurchase({ data }: Call, membership: Membership, title: string): Company {
  // One timestamp serves as both creation and deletion date. `onBought` later deletes the second.
  const now = new Date().toISOString();
  const company: Company = {
    id: createId(),
    organizationRef: membership.organizationRef,
    title,
    createDate: now,
    deleteDate: now,
    creditsBalance: 0,
    dayPassesBalance: 0,
  };
  data.companies.push(company);
  // Sets `companyRef` on the membership, which is what lets `findSubscriber` reach this company
  // while its payment is pending.
  joinAsManager(membership, company);
  return company;
}

/** Removes a new company whose plan was never paid, and attributes the payment to its founder. */
function removeUnpaidCompany(call: Call, membership: Membership, company: Company) {
  const { companies, transactionsMoney } = call.data;
  // The founder may belong to another company by now, and that link must survive.
  if (membership.companyRef === company.id) leaveCompany(call, membership);
  // Payments outlive the company, so their reference to it is dropped before the record
  // disappears.
  for (const payment of transactionsMoney) if (payment.companyRef === company.id) delete payment.companyRef;
  removeWhere(companies, (each) => each === company);
}

/**
 * Changes the membership in place and overwrites any earlier company and permission.
 */
const joinAsManager = (membership: Membership, { id: companyRef }: Company) =>
  Object.assign(membership, { companyRef, companyPermission: USER_COMPANY_MANAGER });

/**
 * Shared by quote and sale, which differ only in the amount and the company they pass. The goods
 * value `'Plan'` is the one that `findPendingPurchase` filters on.
 */
const getPlanOffer = (
  call: Call,
  plan: Plan,
  { companyRef, money }: { companyRef: string | undefined; money: number | undefined },
): Offer => ({
  organization: findOrganization(call, plan.organizationRef),
  userRef: call.viewer.userRef,
  companyRef,
  goods: 'Plan',
  price: { money },
  units: 1,
});

/**
 * Returns the period that contains the start, with `share` as the fraction of a full period to be
 * paid.
 */
function getFirstPeriod(call: Call, plan: Plan, start: number): BillingPeriod {
  const { billingCycleAnchor, timezoneId } = findOrganization(call, plan.organizationRef);
  // Only the first listed period matters, and the cast below relies on there being at least one.
  const [period] = listBillingPeriods({ billingCycleAnchor, planPeriod: plan.period, start, timezoneId });
  const { end, share, ...rest } = period as BillingPeriod;
  // A full period keeps its share of 1 even if it starts in the middle of a day.
  if (!call.data.isProratedBySecond || share === 1) return { ...rest, end, share };
  // Rescales the share from the start of the local day to the exact start time. With a share of
  // 0.5, 15 days from midnight to the end and a start at noon, the result is 0.5 × 14.5 / 15,
  // about 0.483. A start at midnight leaves the share unchanged.
  const day = getDateStartInTimezone({
    dateObject: getDateObjectFromInTimezone({ date: start, timezoneId }),
    timezoneId,
  });
  return { ...rest, end, share: (share * (end - start)) / (end - day) };
}

/** Parses the start date of a plan, which must be today or later. */
function parseStart(call: Call, plan: Plan, sent: unknown): number {
  const { timezoneId } = findOrganization(call, plan.organizationRef);
  // "Today" is taken in the location's time zone, so the server's own zone has no influence.
  const dateObject = getDateObjectFromInTimezone({ date: Date.now(), timezoneId });
  // A date that cannot be parsed becomes NaN, which fails the comparison below and ends in the
  // same error as a past date.
  const start = Date.parse(parseDate(sent) ?? '');
  // Compares with the start of the day, not the current time: at 15:00, a start at 00:00 of the
  // same day is still accepted.
  if (start >= getDateStartInTimezone({ dateObject, timezoneId })) return start;
  throw new RequestError(EXCEPTION_INVALID_PARAMS, 'A plan starts today or later.');
}
