import * as exceptions from '@/data/api/exceptions';
import { transactionMoneyStatusIsPending } from '@/data/money/moneyTransactions';
import { paymentTypeIsSaved } from '@/data/money/paymentTypes';
import type { Bill } from '@/data/records/bill';
import { BILL_ITEM_TYPE_CUSTOM, type BillItem } from '@/data/records/billItem';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { PAYMENT_TYPE_EXTERNAL } from '@/data/records/paymentType';
import { isBillPayable } from '@/features/invoices/rules/billStates';
import { getShownBill } from '@/features/invoices/rules/shownBill';
import { assertAdministrator, assertAllowed, findOrganization, isAdministrator } from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import type { Data } from '../../data/data';
import { isFilledTitle, isNonNegativeNumber, isQuantity } from '../../fields';
import { getGateways } from '../../money/gateways';
import {
  addInvoiceLine,
  belongsToPayer,
  createInvoice,
  deleteDraft,
  findPayer,
  isEmpty,
  type PayerRef,
  removeLine,
  updateLine,
  voidInvoice,
} from '../../money/invoices';
import { createPaymentOption, listCardsForInvoices } from '../../money/paymentMethods';
import { updateUpcomingPeriod } from '../../money/planBilling';
import { createPdf } from '../../pdf';
import { findRecord, parseId, parseObject, parseString, pickFields } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import { assertShownValuesUnchanged } from '../../shownValues';
import { correctInvoices } from './corrections';
import { notifyPayer } from './invoiceNotifications';
import { createInvoicePdfContent } from './invoicePdf';
import { closeEndedDrafts, issueInvoice } from './issuing';
import { createCustomLine } from './lines';
import { completePayment, getAmountDue, payAtGateway, payByCard, removeFailedPayment } from './payments';
import { isPayer, serializeBill, serializeBillItem, serializeBillWithItems } from './serialize';

type BillCall = Call<{ billId: string }>;

/** Invoices, their lines and their payment. */
export const addRoutes: AddAreaRoutes = ({ get, post, put, delete: remove, scheduleUpdate }) => {
  scheduleUpdate(closeEndedDrafts);

  get('/bills/v1.1', (call) => {
    const payer = findPayerOfRequest(call, call.query);
    if (!payer) return { bills: [] };
    assertAllowed(isAdministrator(call, payer.organizationRef) || isPayer(call, payer));
    return {
      bills: call.data.bills.filter((bill) => belongsToPayer(bill, payer)).map((bill) => serializeBill(call, bill)),
    };
  });

  post('/bills/v1.0', (call) => {
    const payer = findPayerOfRequest(call, parseObject(call.body.bill));
    if (!payer) throw new RequestError(exceptions.EXCEPTION_INVALID_PARAMS, 'Whose invoice is it?');
    const { organizationRef, ...payerRef } = payer;
    assertAdministrator(call, organizationRef);
    return { bill: serializeBill(call, createInvoice(call.data, findOrganization(call, organizationRef), payerRef)) };
  });

  get('/bills/v1.1/:billId/items', (call) => serializeBillWithItems(call, findBill(call)));

  post('/bills/v1.0/:billId/finalize', (call) => {
    const bill = findDraft(call, call.parameters.billId);
    if (bill.isActive) throw new RequestError(exceptions.EXCEPTION_BILL_NOT_FINISHED, 'It still collects charges.');
    if (isEmpty(call.data, bill)) throw new RequestError(exceptions.EXCEPTION_BILL_IS_EMPTY, 'There is nothing on it.');
    assertShownValuesUnchanged(call.body.seen, getShownBill(serializeBillWithItems(call, bill)));
    issueInvoice(call, bill, { isCharged: call.body.skipAutoCharge !== true });
    updateUpcomingItemsOfPayer(call.data, bill);
    return serializeBillWithItems(call, bill);
  });

  post('/bills/v1.0/:billId/pay', (call) => {
    const bill = findBill(call);
    const paymentRequest = pay(call, bill);
    return { bill: serializeBill(call, bill), paymentRequest };
  });

  post('/bills/v1.0/:billId/cancel_payment', (call) => {
    const bill = findBill(call);
    assertAllowed(isPayer(call, bill));
    const requestId = bill.transaction?.money?.payment?.requestId;
    if (!requestId) throw createPaymentError(bill);
    call.data.gatewayPayments.delete(requestId);
    // The history shows the payment as cancelled.
    Object.assign(bill.transaction?.money ?? {}, { status: 'CANCELED', payment: undefined });
    removeFailedPayment(bill);
    // Corrections for items cancelled during the payment were postponed until now.
    correctInvoices(call.data);
    return { bill: serializeBill(call, bill) };
  });

  post('/bills/v1.0/:billId/resend', (call) => {
    const bill = findBill(call);
    assertAdministrator(call, bill.organizationRef);
    assertAllowed(Boolean(bill.finalizeDate && !bill.voidDate));
    notifyPayer(call.data, bill, isBillPayable(bill) ? 'INVOICE_PAYMENT_REMINDER_PUSH' : 'INVOICE_FINALIZE_PUSH');
  });

  put('/bills/v1.1/:billId/void', (call) => {
    const bill = findBill(call);
    assertAdministrator(call, bill.organizationRef);
    assertUnpaid(bill);
    // Refund invoices can't be voided, because the payer is owed the money.
    assertAllowed(bill.amount >= 0);
    voidInvoice(call.data, bill);
    updateUpcomingItemsOfPayer(call.data, bill);
    notifyPayer(call.data, bill, 'INVOICE_VOIDED_PUSH');
    return { bill: serializeBill(call, bill) };
  });

  remove('/bills/v1.1/:billId', (call) => {
    const bill = findDraft(call, call.parameters.billId);
    if (bill.isActive) throw new RequestError(exceptions.EXCEPTION_BILL_NOT_FINISHED, 'It still collects charges.');
    assertShownValuesUnchanged(call.query, { total: String(bill.amountWithUpcomingItems) });
    deleteDraft(call.data, bill);
    updateUpcomingItemsOfPayer(call.data, bill);
  });

  get('/bills/v1.0/:billId/payment_methods', (call) => {
    const bill = findBill(call);
    const { amount: moneyGrossAmount, currencyCode } = getAmountDue(bill);
    return {
      paymentMethods: listInvoicePaymentOptions(call, bill, call.query.role === 'admin'),
      price: { currencyCode, moneyGrossAmount },
    };
  });

  get('/bills/v1.0/:billId/pdf', (call) => {
    const bill = findBill(call);
    assertAllowed(isAdministrator(call, bill.organizationRef) || isPayer(call, bill));
    return createInvoicePdfContent(call, bill, call.query.locale).then(createPdf);
  });

  post('/bill_items/v1.0', (call) => {
    const sent = pickFields<BillItem>(call.body.billItem, ['billRef', ...editableFields, 'taxRate']);
    const bill = findDraft(call, sent.billRef);
    const { taxEnabled, taxIsInclusive } = findOrganization(call, bill.organizationRef);
    const tax = taxEnabled ? { taxRate: sent.taxRate ?? 0, taxIsInclusive: Boolean(taxIsInclusive) } : {};
    const line = { ...parseLine(sent, tax, bill), id: createId(), userCreatedBy: { id: call.viewer.userRef } };
    return { billItem: serializeBillItem(call, addInvoiceLine(call.data, bill, line)) };
  });

  put('/bill_items/v1.0/:billItemId', (call) => {
    const { bill, billItem } = findDraftLine(call);
    assertAllowed(billItem.type === BILL_ITEM_TYPE_CUSTOM);
    const { taxRate, taxIsInclusive } = billItem;
    const sent = { ...billItem, ...pickFields<BillItem>(call.body.billItem, editableFields) };
    updateLine(call.data, billItem, parseLine(sent, { taxRate, taxIsInclusive }, bill));
    return { billItem: serializeBillItem(call, billItem) };
  });

  remove('/bill_items/v1.0/:billItemId', (call) => {
    const { billItem } = findDraftLine(call);
    assertShownValuesUnchanged(call.query, { grossAmount: String(billItem.grossAmount) });
    removeLine(call.data, billItem);
  });
};

/**
 * Updates the payer's draft invoices after an invoice was voided or deleted, because a plan that hasn't started must
 * still be billed.
 */
function updateUpcomingItemsOfPayer(data: Data, bill: Bill) {
  const payer = findPayer(data, bill);
  if (payer) updateUpcomingPeriod(data, payer);
}

/** Fields of an invoice line that administrators can set. */
const editableFields = ['amount', 'description', 'quantity'] as const;

/** Returns the company or member that a request names, and its location. */
function findPayerOfRequest({ data }: Call, sent: Record<string, unknown>) {
  const companyRef = parseString(sent.companyRef);
  const membershipRef = companyRef ? '' : parseId(sent.membershipRef);
  if (!companyRef && !membershipRef) return undefined;
  const payer: PayerRef = companyRef ? { companyRef } : { membershipRef };
  const record = findPayer(data, payer);
  if (!record) throw new RequestError(exceptions.EXCEPTION_USER_NOT_FOUND, 'It does not exist, or not any more.', 404);
  return { ...payer, organizationRef: record.organizationRef };
}

const findBill = ({ data, parameters }: BillCall) =>
  findRecord(data.bills, parameters.billId, exceptions.EXCEPTION_BILL_NOT_FOUND);

/** Finds an invoice to change. Only administrators can change invoices, and only drafts. */
function findDraft(call: Call, billId: unknown): Bill {
  const bill = findRecord(call.data.bills, billId, exceptions.EXCEPTION_BILL_NOT_FOUND);
  assertAdministrator(call, bill.organizationRef);
  if (bill.finalizeDate) throw new RequestError(exceptions.EXCEPTION_BILL_ALREADY_FINALIZED, 'It was issued already.');
  return bill;
}

function findDraftLine(call: Call<{ billItemId: string }>) {
  const billItem = findRecord(call.data.billItems, call.parameters.billItemId, exceptions.EXCEPTION_INVALID_PARAMS);
  return { billItem, bill: findDraft(call, billItem.billRef) };
}

function parseLine(
  { amount, description, quantity }: Partial<BillItem>,
  tax: Pick<BillItem, 'taxIsInclusive' | 'taxRate'>,
  { currencyCode }: Bill,
) {
  if (
    !isFilledTitle(description) ||
    !isNonNegativeNumber(amount) ||
    !isQuantity(quantity) ||
    !isNonNegativeNumber(tax.taxRate ?? 0)
  )
    throw new RequestError(exceptions.EXCEPTION_BILL_PRICE_IS_NOT_VALID, 'A line has a name, a price and a quantity.');
  return createCustomLine({ description: parseString(description), amount, quantity, ...tax }, currencyCode);
}

function listInvoicePaymentOptions(call: Call, bill: Bill, isForAdministrator: boolean): PaymentMethodOption[] {
  const cards = listCardsForInvoices(call.data, bill).map((card) => createPaymentOption(call.data, card));
  if (isForAdministrator) {
    assertAdministrator(call, bill.organizationRef);
    return [...cards, { type: PAYMENT_TYPE_EXTERNAL, currencyCode: bill.currencyCode }];
  }
  assertAllowed(isPayer(call, bill));
  return [...cards, ...listGateways(call, bill).map((type) => ({ type }))];
}

const listGateways = (call: Call, { organizationRef }: Bill) =>
  getGateways(call.data, findOrganization(call, organizationRef), 'Invoice');

function pay(call: BillCall, bill: Bill) {
  const paymentType = parseString(call.body.paymentType);
  const isAdmin = isAdministrator(call, bill.organizationRef);
  assertAllowed(paymentType === PAYMENT_TYPE_EXTERNAL ? isAdmin : isAdmin || isPayer(call, bill));
  assertUnpaid(bill);
  const { amount } = getAmountDue(bill);
  // A refund that isn't automatic can only be paid outside the app.
  if (amount === 0 || (amount < 0 && paymentType !== PAYMENT_TYPE_EXTERNAL))
    throw new RequestError(exceptions.EXCEPTION_BILL_PRICE_IS_NOT_VALID, 'There is nothing to pay.');

  if (paymentType === PAYMENT_TYPE_EXTERNAL) return completePayment(call, bill, paymentType);
  if (paymentTypeIsSaved(paymentType)) {
    const card = listCardsForInvoices(call.data, bill).find(({ id }) => id === call.body.paymentMethodId);
    if (card) return payByCard(call, bill, card);
  }
  if (!isPayer(call, bill) || !listGateways(call, bill).includes(paymentType))
    throw new RequestError(exceptions.EXCEPTION_PAYMENT_METHOD_NOT_VALID, 'This cannot be paid that way.');
  return payAtGateway(call, bill, paymentType);
}

function assertUnpaid({ finalizeDate, transaction, voidDate }: Bill) {
  if (!finalizeDate || voidDate)
    throw new RequestError(exceptions.EXCEPTION_CHANGED_MEANWHILE, 'It is not to be paid, or not any more.');
  if (transaction) throw createPaymentError({ transaction });
}

/** Returns different errors for a pending payment and for one that has ended since the user opened the page. */
const createPaymentError = ({ transaction }: Pick<Bill, 'transaction'>) =>
  transactionMoneyStatusIsPending(transaction)
    ? new RequestError(exceptions.EXCEPTION_PAYMENT_ALREADY_FINISHED, 'It is being paid.')
    : new RequestError(exceptions.EXCEPTION_CHANGED_MEANWHILE, 'That payment has ended.');
