import { EXCEPTION_INVALID_PARAMS, EXCEPTION_USER_NOT_FOUND } from '@/data/api/exceptions';
import type { CreditOption } from '@/data/records/creditOption';
import { NOTIFICATION_TYPE_CREDIT_OPTION_PURCHASED } from '@/data/records/notification';
import { assertAllowed, findOrganization, isCompanyManager, isCompanyMember, type RequestContext } from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import type { Data } from '../../data/data';
import { isNonNegativeNumber, parseFields } from '../../fields';
import { addCrudRoutes } from '../../managedRecords';
import { findOrCreateMembership } from '../../members';
import { changeBalance, findPayersOfUser } from '../../money/payers';
import { buy, getChargedPrice } from '../../money/purchases';
import { createQuote, getDiscountedPrice, type Offer } from '../../money/quotes';
import { notifyAdministrators } from '../../notifications';
import { findNotDeleted, findRecord, isNotDeleted, parseObject, parseString } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import { findCompany } from '../companies/access';
import { serializeCreditsTransaction } from '../transactions/serialize';
import type { StoredCreditOption } from './data';

const CREDIT_OPTION_NOT_FOUND = 'EXCEPTION_CREDIT_OPTION_NOT_FOUND';

/** Credit packages sold by locations. */
export const addRoutes: AddAreaRoutes = (api) => {
  addCrudRoutes<StoredCreditOption>(api, '/credit_options/v1.0', {
    name: 'creditOption',
    getRecords: ({ creditOptions }) => creditOptions,
    notFoundType: CREDIT_OPTION_NOT_FOUND,
    read: (sent, _, stored) => {
      const { amount, price } = {
        ...stored,
        ...parseFields<StoredCreditOption>(sent, { amount: isNonNegativeNumber, price: isNonNegativeNumber }),
      };
      if (amount === undefined || price === undefined)
        throw new RequestError(EXCEPTION_INVALID_PARAMS, 'A package has an amount of credits and a price.');
      return { amount, price };
    },
    present: serializeCreditOption,
  });

  api.get('/credit_options/v1.0', (call) => {
    const organization = findOrganization(call, call.query.organizationRef);
    return {
      creditOptions: call.data.creditOptions
        .filter((creditOption) => isNotDeleted(creditOption) && creditOption.organizationRef === organization.id)
        .map((creditOption) => serializeCreditOption(call, creditOption)),
    };
  });

  api.get('/credit_options/v1.0/:creditOptionId/payment_methods', (call) => {
    const creditOption = findCreditOption(call);
    const { companyRef } = findBuyer(call, creditOption, call.query.companyRef, call.query.membershipRef);
    return createQuote(call, getCreditPackageOffer(call, creditOption, companyRef));
  });

  api.post('/credit_options/v1.0/:creditOptionId/purchase', (call) => {
    const { body, data, viewer } = call;
    const creditOption = findCreditOption(call);
    const { amount, id: creditOptionRef, organizationRef } = creditOption;
    const sent = parseObject(body.transactionCredits);
    const { companyRef, payer } = findBuyer(call, creditOption, sent.companyRef, sent.membershipRefOwner);
    const offer = getCreditPackageOffer(call, creditOption, companyRef);

    const { item, paymentRequest } = buy<Data['transactionsCredits'][number]>(call, {
      ...offer,
      paymentType: parseString(body.paymentType),
      sold: creditOption,
      title: `${amount} Credits, ${offer.organization.title}`,
      create: ({ billItem, transaction }) => {
        const isPaidByCompany =
          isCompanyManager(call, companyRef) || (billItem ?? transaction?.money)?.company !== undefined;
        const entry = {
          id: createId(),
          date: new Date().toISOString(),
          type: 'TRANSACTION_CREDITS_TYPE_PURCHASE_ALLOCATION' as const,
          organizationRef,
          companyRef,
          userRef: viewer.userRef,
          userRefOwner: !companyRef && isPaidByCompany ? viewer.userRef : undefined,
          companyRefOwner: isPaidByCompany ? undefined : companyRef,
          createdByRef: viewer.userRef,
          creditOptionRef,
          amount,
          transaction,
        };
        data.transactionsCredits.push(entry);
        return entry;
      },
      // Keep the transaction, which the history shows as failed.
      remove: () => undefined,
      onBought: ({ id }) => {
        // If the buyer has left the location since, their membership may have been deleted.
        const owner = companyRef ? payer : findOrCreateMembership(data, { userRef: viewer.userRef, organizationRef });
        changeBalance(owner, 'creditsBalancePermanent', amount);
        notifyAdministrators(call, organizationRef, NOTIFICATION_TYPE_CREDIT_OPTION_PURCHASED, {
          creditOption: { amount },
          transaction: { id },
        });
      },
    });

    const { currencyCode, moneyGrossAmount = 0 } = getChargedPrice(call, offer);
    const money = { amount: moneyGrossAmount, currencyCode, status: 'APPROVED' as const };
    return {
      credits: { ...serializeCreditsTransaction(call, item), transaction: item.transaction ?? { money } },
      paymentRequest,
    };
  });
};

const findCreditOption = ({ data, parameters }: Call<{ creditOptionId: string }>) =>
  findNotDeleted(data.creditOptions, parameters.creditOptionId, CREDIT_OPTION_NOT_FOUND);

/** Finds whose balance receives the credits: the viewer's own or that of their company. */
function findBuyer(call: Call, { organizationRef }: StoredCreditOption, companyRef: unknown, membershipRef: unknown) {
  if (companyRef) {
    const company = findCompany(call, companyRef, organizationRef);
    assertAllowed(isCompanyMember(call, company.id));
    return { payer: company, companyRef: company.id };
  }
  const own = findPayersOfUser(call.data, organizationRef, call.viewer.userRef, undefined)?.membership;
  const payer = findRecord(own?.type === 'member' ? [own] : [], membershipRef ?? own?.id, EXCEPTION_USER_NOT_FOUND);
  return { payer };
}

const getCreditPackageOffer = (
  call: Call,
  { organizationRef, price }: StoredCreditOption,
  companyRef: string | undefined,
): Offer => ({
  organization: findOrganization(call, organizationRef),
  userRef: call.viewer.userRef,
  companyRef,
  goods: 'Credits',
  price: { money: price },
  units: 1,
});

/** Adds the price after the viewer's discount. */
function serializeCreditOption({ data, viewer }: RequestContext, creditOption: StoredCreditOption): CreditOption {
  const { money } = getDiscountedPrice(data, creditOption.organizationRef, viewer?.userRef, 'Credits', {
    money: creditOption.price,
  });
  return { ...creditOption, priceDiscounted: money ?? creditOption.price };
}
