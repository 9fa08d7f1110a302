import * as exceptions from '@/data/api/exceptions';
import { transactionMoneyStatusIsPending } from '@/data/helpers/moneyTransactions';
import { paymentTypeIsSaved } from '@/data/helpers/paymentTypes';
import type { Bill } from '@/data/records/bill';
import { BILL_ITEM_TYPE_CUSTOM, type BillItem } from '@/data/records/billItem';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { PAYMENT_TYPE_EXTERNAL } from '@/data/records/paymentType';
import { isBillPayable } from '@/features/invoices/rules/billStates';
import { getSeenBill } from '@/features/invoices/rules/seenBill';
import { allowAdministrator, allowIf, findOrganization, isAdministrator } from '../../access';
import type { Area, Call } from '../../api';
import type { Data } from '../../data/data';
import { isCount, isQuantity, isTitle } from '../../fields';
import { getGateways } from '../../money/gateways';
import {
  addLine,
  changeLine,
  createInvoice,
  deleteDraft,
  findPayer,
  type InvoicePayer,
  isEmpty,
  isOfPayer,
  removeLine,
  voidInvoice,
} from '../../money/invoices';
import { describeOption, listCards } from '../../money/paymentMethods';
import { foretell } from '../../money/planBilling';
import { writePdf } from '../../pdf';
import { findRecord, pickFields, readId, readObject, readText } from '../../records';
import { Refusal } from '../../refusal';
import { createId } from '../../secrets';
import { checkSeen } from '../../seen';
import { correctInvoices } from './corrections';
import { endPeriods, issue } from './issuing';
import { priceLine } from './lines';
import { tellPayer } from './news';
import { describeInvoice } from './paper';
import { dropPayment, getDue, payAtGateway, payByCard, settle } from './payments';
import { isPayer, presentBill, presentBillItem, presentBillWithItems } from './present';

type BillCall = Call<{ billId: string }>;

/** Invoices, from the first line to the payment. */
export const calls: Area = ({ get, post, put, delete: remove, catchUp }) => {
  catchUp(endPeriods);

  get('/bills/v1.1', (call) => {
    const payer = readPayer(call, call.query);
    if (!payer) return { bills: [] };
    allowIf(isAdministrator(call, payer.organizationRef) || isPayer(call, payer));
    return { bills: call.data.bills.filter((bill) => isOfPayer(bill, payer)).map((bill) => presentBill(call, bill)) };
  });

  post('/bills/v1.0', (call) => {
    const payer = readPayer(call, readObject(call.body.bill));
    if (!payer) throw new Refusal(exceptions.EXCEPTION_INVALID_PARAMS, 'Whose invoice is it?');
    const { organizationRef, ...payerRef } = payer;
    allowAdministrator(call, organizationRef);
    return { bill: presentBill(call, createInvoice(call.data, findOrganization(call, organizationRef), payerRef)) };
  });

  get('/bills/v1.1/:billId/items', (call) => presentBillWithItems(call, findBill(call)));

  post('/bills/v1.0/:billId/finalize', (call) => {
    const bill = findDraft(call, call.parameters.billId);
    if (bill.isActive) throw new Refusal(exceptions.EXCEPTION_BILL_NOT_FINISHED, 'It still collects charges.');
    if (isEmpty(call.data, bill)) throw new Refusal(exceptions.EXCEPTION_BILL_IS_EMPTY, 'There is nothing on it.');
    checkSeen(call.body.seen, getSeenBill(presentBillWithItems(call, bill)));
    issue(call, bill, { isCharged: call.body.skipAutoCharge !== true });
    foretellPayer(call.data, bill);
    return presentBillWithItems(call, bill);
  });

  post('/bills/v1.0/:billId/pay', (call) => {
    const bill = findBill(call);
    const paymentRequest = pay(call, bill);
    return { bill: presentBill(call, bill), paymentRequest };
  });

  post('/bills/v1.0/:billId/cancel_payment', (call) => {
    const bill = findBill(call);
    allowIf(isPayer(call, bill));
    const requestId = bill.transaction?.money?.payment?.requestId;
    if (!requestId) throw getPaymentRefusal(bill);
    call.data.gatewayPayments.delete(requestId);
    // The history keeps it.
    Object.assign(bill.transaction?.money ?? {}, { status: 'CANCELED', payment: undefined });
    dropPayment(bill);
    // What was cancelled meanwhile has waited for that.
    correctInvoices(call.data);
    return { bill: presentBill(call, bill) };
  });

  post('/bills/v1.0/:billId/resend', (call) => {
    const bill = findBill(call);
    allowAdministrator(call, bill.organizationRef);
    allowIf(Boolean(bill.finalizeDate && !bill.voidDate));
    tellPayer(call.data, bill, isBillPayable(bill) ? 'INVOICE_PAYMENT_REMINDER_PUSH' : 'INVOICE_FINALIZE_PUSH');
  });

  put('/bills/v1.1/:billId/void', (call) => {
    const bill = findBill(call);
    allowAdministrator(call, bill.organizationRef);
    allowUnpaid(bill);
    // What somebody is owed is nobody's to waive.
    allowIf(bill.amount >= 0);
    voidInvoice(call.data, bill);
    foretellPayer(call.data, bill);
    tellPayer(call.data, bill, 'INVOICE_VOIDED_PUSH');
    return { bill: presentBill(call, bill) };
  });

  remove('/bills/v1.1/:billId', (call) => {
    const bill = findDraft(call, call.parameters.billId);
    if (bill.isActive) throw new Refusal(exceptions.EXCEPTION_BILL_NOT_FINISHED, 'It still collects charges.');
    checkSeen(call.query, { total: String(bill.amountWithUpcomingItems) });
    deleteDraft(call.data, bill);
    foretellPayer(call.data, bill);
  });

  get('/bills/v1.0/:billId/payment_methods', (call) => {
    const bill = findBill(call);
    const { amount: moneyGrossAmount, currencyCode } = getDue(bill);
    return {
      paymentMethods: listPaymentMethods(call, bill, call.query.role === 'admin'),
      price: { currencyCode, moneyGrossAmount },
    };
  });

  get('/bills/v1.0/:billId/pdf', (call) => {
    const bill = findBill(call);
    allowIf(isAdministrator(call, bill.organizationRef) || isPayer(call, bill));
    return describeInvoice(call, bill, call.query.locale).then(writePdf);
  });

  post('/bill_items/v1.0', (call) => {
    const sent = pickFields<BillItem>(call.body.billItem, ['billRef', ...writtenFields, 'taxRate']);
    const bill = findDraft(call, sent.billRef);
    const { taxEnabled, taxIsInclusive } = findOrganization(call, bill.organizationRef);
    const tax = taxEnabled ? { taxRate: sent.taxRate ?? 0, taxIsInclusive: Boolean(taxIsInclusive) } : {};
    const line = { ...readLine(sent, tax, bill), id: createId(), userCreatedBy: { id: call.viewer.userRef } };
    return { billItem: presentBillItem(call, addLine(call.data, bill, line)) };
  });

  put('/bill_items/v1.0/:billItemId', (call) => {
    const { bill, billItem } = findDraftLine(call);
    allowIf(billItem.type === BILL_ITEM_TYPE_CUSTOM);
    const { taxRate, taxIsInclusive } = billItem;
    const sent = { ...billItem, ...pickFields<BillItem>(call.body.billItem, writtenFields) };
    changeLine(call.data, billItem, readLine(sent, { taxRate, taxIsInclusive }, bill));
    return { billItem: presentBillItem(call, billItem) };
  });

  remove('/bill_items/v1.0/:billItemId', (call) => {
    const { billItem } = findDraftLine(call);
    checkSeen(call.query, { grossAmount: String(billItem.grossAmount) });
    removeLine(call.data, billItem);
  });
};

/** Updates the drafts of a payer: a plan that hasn't started is still billed after its invoice was voided or deleted. */
function foretellPayer(data: Data, bill: Bill) {
  const payer = findPayer(data, bill);
  if (payer) foretell(data, payer);
}

/** What administrators write themselves. */
const writtenFields = ['amount', 'description', 'quantity'] as const;

/** The company or the member that a request names, and the location of their record. */
function readPayer({ data }: Call, sent: Record<string, unknown>) {
  const companyRef = readText(sent.companyRef);
  const membershipRef = companyRef ? '' : readId(sent.membershipRef);
  if (!companyRef && !membershipRef) return undefined;
  const payer: InvoicePayer = companyRef ? { companyRef } : { membershipRef };
  const record = findPayer(data, payer);
  if (!record) throw new Refusal(exceptions.EXCEPTION_USER_NOT_FOUND, 'It does not exist, or not any more.', 404);
  return { ...payer, organizationRef: record.organizationRef };
}

const findBill = ({ data, parameters }: BillCall) =>
  findRecord(data.bills, parameters.billId, exceptions.EXCEPTION_BILL_NOT_FOUND);

/** Only administrators change invoices, and only before they are issued. */
function findDraft(call: Call, billId: unknown): Bill {
  const bill = findRecord(call.data.bills, billId, exceptions.EXCEPTION_BILL_NOT_FOUND);
  allowAdministrator(call, bill.organizationRef);
  if (bill.finalizeDate) throw new Refusal(exceptions.EXCEPTION_BILL_ALREADY_FINALIZED, 'It was issued already.');
  return bill;
}

function findDraftLine(call: Call<{ billItemId: string }>) {
  const billItem = findRecord(call.data.billItems, call.parameters.billItemId, exceptions.EXCEPTION_INVALID_PARAMS);
  return { billItem, bill: findDraft(call, billItem.billRef) };
}

function readLine(
  { amount, description, quantity }: Partial<BillItem>,
  tax: Pick<BillItem, 'taxIsInclusive' | 'taxRate'>,
  { currencyCode }: Bill,
) {
  if (!isTitle(description) || !isCount(amount) || !isQuantity(quantity) || !isCount(tax.taxRate ?? 0))
    throw new Refusal(exceptions.EXCEPTION_BILL_PRICE_IS_NOT_VALID, 'A line has a name, a price and a quantity.');
  return priceLine({ description: readText(description), amount, quantity, ...tax }, currencyCode);
}

function listPaymentMethods(call: Call, bill: Bill, isForAdministrator: boolean): PaymentMethodOption[] {
  const cards = listCards(call.data, bill).map((card) => describeOption(call.data, card));
  if (isForAdministrator) {
    allowAdministrator(call, bill.organizationRef);
    return [...cards, { type: PAYMENT_TYPE_EXTERNAL, currencyCode: bill.currencyCode }];
  }
  allowIf(isPayer(call, bill));
  return [...cards, ...listGateways(call, bill).map((type) => ({ type }))];
}

const listGateways = (call: Call, { organizationRef }: Bill) =>
  getGateways(call.data, findOrganization(call, organizationRef), 'Invoice');

function pay(call: BillCall, bill: Bill) {
  const paymentType = readText(call.body.paymentType);
  const isLed = isAdministrator(call, bill.organizationRef);
  allowIf(paymentType === PAYMENT_TYPE_EXTERNAL ? isLed : isLed || isPayer(call, bill));
  allowUnpaid(bill);
  const { amount } = getDue(bill);
  // What somebody is owed who buys nothing more can be given to them outside the app.
  if (amount === 0 || (amount < 0 && paymentType !== PAYMENT_TYPE_EXTERNAL))
    throw new Refusal(exceptions.EXCEPTION_BILL_PRICE_IS_NOT_VALID, 'There is nothing to pay.');

  if (paymentType === PAYMENT_TYPE_EXTERNAL) return settle(call, bill, paymentType);
  if (paymentTypeIsSaved(paymentType)) {
    const card = listCards(call.data, bill).find(({ id }) => id === call.body.paymentMethodId);
    if (card) return payByCard(call, bill, card);
  }
  if (!isPayer(call, bill) || !listGateways(call, bill).includes(paymentType))
    throw new Refusal(exceptions.EXCEPTION_PAYMENT_METHOD_NOT_VALID, 'This cannot be paid that way.');
  return payAtGateway(call, bill, paymentType);
}

function allowUnpaid({ finalizeDate, transaction, voidDate }: Bill) {
  if (!finalizeDate || voidDate)
    throw new Refusal(exceptions.EXCEPTION_CHANGED_MEANWHILE, 'It is not to be paid, or not any more.');
  if (transaction) throw getPaymentRefusal({ transaction });
}

/** A payment that is still on its way is another thing than one that has ended since. */
const getPaymentRefusal = ({ transaction }: Pick<Bill, 'transaction'>) =>
  transactionMoneyStatusIsPending(transaction)
    ? new Refusal(exceptions.EXCEPTION_PAYMENT_ALREADY_FINISHED, 'It is being paid.')
    : new Refusal(exceptions.EXCEPTION_CHANGED_MEANWHILE, 'That payment has ended.');
