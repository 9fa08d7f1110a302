import {
  EXCEPTION_CHARGE_TRANSACTION_TEAM_AMOUNT_IS_NOT_VALID,
  EXCEPTION_CHARGE_TRANSACTION_USER_AMOUNT_IS_NOT_VALID,
  EXCEPTION_INVALID_PARAMS,
  EXCEPTION_USER_NOT_FOUND,
} from '@/data/api/exceptions';
import type { Membership } from '@/data/records/membership';
import { assertAdministrator, assertAllowed, isAdministrator, isCompanyManager, isCompanyMember } from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import { type BalanceField, changeBalance } from '../../money/payers';
import { paginate } from '../../paging';
import { createPdf } from '../../pdf';
import { findRecord, parseNumber, parseObject, parseString } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import { findCompany } from '../companies/access';
import type { StoredTransaction } from './data';
import { createReceiptPdfContent } from './receipt';
import { serializeCreditsTransaction, serializeDayPassesTransaction, serializeMoneyTransaction } from './serialize';

/** Transactions of credits, day passes and money, of companies and members. */
export const addRoutes: AddAreaRoutes = ({ get, post }) => {
  get('/transactions/v1.2/credits', (call) =>
    createHistoryResponse(call, 'transactionsCredits', call.data.transactionsCredits, (each) =>
      serializeCreditsTransaction(call, each),
    ),
  );
  get('/transactions/v1.0/day_passes', (call) =>
    createHistoryResponse(call, 'transactionsDayPasses', call.data.transactionsDayPasses, (each) =>
      serializeDayPassesTransaction(call, each),
    ),
  );
  get('/transactions/v1.2/money', (call) =>
    createHistoryResponse(call, 'transactionsMoney', call.data.transactionsMoney, (each) =>
      serializeMoneyTransaction(call, each),
    ),
  );

  get('/transactions/v1.2/credits/:transactionId', (call) => {
    const transaction = findReadableTransaction(call, 'transactionsCredits', call.data.transactionsCredits);
    return { transactionCredits: serializeCreditsTransaction(call, transaction) };
  });
  get('/transactions/v1.0/day_passes/:transactionId', (call) => {
    const transaction = findReadableTransaction(call, 'transactionsDayPasses', call.data.transactionsDayPasses);
    return { transactionDayPasses: serializeDayPassesTransaction(call, transaction) };
  });
  get('/transactions/v1.2/money/:transactionId/receipt', (call) => {
    const payment = findReadableTransaction(call, 'transactionsMoney', call.data.transactionsMoney);
    return createReceiptPdfContent(call, payment, call.query.locale).then(createPdf);
  });

  post('/transactions/v1.2/credits', (call) => {
    call.data.transactionsCredits.push(
      changeBalanceAsAdministrator(call, call.body.transactionCredits, creditsBalanceFieldsByType),
    );
  });
  post('/transactions/v1.0/day_passes', (call) => {
    call.data.transactionsDayPasses.push(
      changeBalanceAsAdministrator(call, call.body.transactionDayPasses, dayPassesBalanceFieldsByType),
    );
  });
};

type TransactionListName = 'transactionsCredits' | 'transactionsDayPasses' | 'transactionsMoney';

/** Only managers can see the payments of their company. */
const canSeeCompanyTransactions = (call: Call, companyRef: string, name: TransactionListName) =>
  name === 'transactionsMoney' ? isCompanyManager(call, companyRef) : isCompanyMember(call, companyRef);

/** Returns a page of the history of a company, or of a user at a location. */
function createHistoryResponse<M extends StoredTransaction, Presented>(
  call: Call,
  name: TransactionListName,
  transactions: M[],
  present: (transaction: M) => Presented,
) {
  const { companyRef, organizationRef, userRef = call.viewer.userRef } = call.query;
  if (companyRef) {
    const company = findCompany(call, companyRef);
    assertAllowed(isAdministrator(call, company.organizationRef) || canSeeCompanyTransactions(call, company.id, name));
  } else assertAllowed(userRef === call.viewer.userRef || isAdministrator(call, organizationRef));

  const history = transactions.filter((each) =>
    companyRef
      ? each.companyRef === companyRef
      : !each.companyRef && each.userRef === userRef && (!organizationRef || each.organizationRef === organizationRef),
  );
  return paginate(name, history, call.query, ({ date }) => date, present);
}

function findReadableTransaction<M extends StoredTransaction>(
  call: Call<{ transactionId: string }>,
  name: TransactionListName,
  transactions: M[],
): M {
  const transaction = findRecord(transactions, call.parameters.transactionId, 'EXCEPTION_TRANSACTION_NOT_FOUND');
  const { companyRef, createdByRef, organizationRef, userRef } = transaction;
  // Users who have bought credits for a company can see that transaction, even after leaving the company.
  const isBuyer = name === 'transactionsCredits' && createdByRef === call.viewer.userRef;
  assertAllowed(
    isBuyer ||
      isAdministrator(call, organizationRef) ||
      (companyRef ? canSeeCompanyTransactions(call, companyRef, name) : userRef === call.viewer.userRef),
  );
  return transaction;
}

/** The part of the balance that changes, for each type of manual adjustment by an administrator. */
const creditsBalanceFieldsByType = {
  TRANSACTION_CREDITS_TYPE_CHARGE_ADMIN_EXPIRING: 'creditsBalanceExpiring',
  TRANSACTION_CREDITS_TYPE_CHARGE_ADMIN_PERMANENT: 'creditsBalancePermanent',
  TRANSACTION_CREDITS_TYPE_TRANSFER_ADMIN_EXPIRING: 'creditsBalanceExpiring',
  TRANSACTION_CREDITS_TYPE_TRANSFER_ADMIN_PERMANENT: 'creditsBalancePermanent',
} as const;
const dayPassesBalanceFieldsByType = {
  TRANSACTION_DAY_PASSES_TYPE_CHARGE_ADMIN_EXPIRING: 'dayPassesBalanceExpiring',
  TRANSACTION_DAY_PASSES_TYPE_TRANSFER_ADMIN_EXPIRING: 'dayPassesBalanceExpiring',
} as const;

/** Adds to a balance, or subtracts from it. Throws if the balance is too low. */
function changeBalanceAsAdministrator<Type extends string>(
  call: Call,
  sent: unknown,
  parts: Record<Type, BalanceField>,
) {
  const { companyRef, membershipRefOwner, description, ...fields } = parseObject(sent);
  const type = (Object.keys(parts) as Type[]).find((each) => each === fields.type);
  const amount = parseNumber(fields.amount);
  if (!type || !amount) throw new RequestError(EXCEPTION_INVALID_PARAMS, 'Nothing is given or taken.');

  const company = companyRef ? findCompany(call, companyRef) : undefined;
  const member = company ? undefined : findRecord(call.data.memberships, membershipRefOwner, EXCEPTION_USER_NOT_FOUND);
  const owner = company ?? (member as Membership);
  assertAdministrator(call, owner.organizationRef);
  if (!changeBalance(owner, parts[type], amount))
    throw new RequestError(
      company
        ? EXCEPTION_CHARGE_TRANSACTION_TEAM_AMOUNT_IS_NOT_VALID
        : EXCEPTION_CHARGE_TRANSACTION_USER_AMOUNT_IS_NOT_VALID,
      'There is not as much.',
    );
  return {
    id: createId(),
    date: new Date().toISOString(),
    organizationRef: owner.organizationRef,
    companyRef: company?.id,
    userRef: member?.userRef,
    createdByRef: call.viewer.userRef,
    type,
    amount,
    description: parseString(description),
  };
}
