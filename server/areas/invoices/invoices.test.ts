/** @jest-environment node */
import { DAY } from '@/data/dates/durations';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import { USER_COMPANY_MEMBER } from '@/data/records/membership';
import { decreaseChargeOfSale } from '../../money/billedSales';
import { setPaymentStatus } from '../../money/gatewayPayments';
import { addToActiveDraft, createInvoice } from '../../money/invoices';
import { handlePaymentOutcome } from '../../money/refunds';
import { send, startTestServer, type TestClient } from '../../testClient';
import { createReceiptPdfContent } from '../transactions/receipt';
import { createInvoicePdfContent } from './invoicePdf';

let server: Awaited<ReturnType<typeof startTestServer>>;
let anna: TestClient;
let ben: TestClient;
beforeEach(async () => {
  server = await startTestServer();
  anna = await server.signIn('anna@example.com');
  ben = await server.signIn('ben@example.com');
});

/** An issued, unpaid invoice of Ben. */
const BILL = 'bill-1';
const findBill = (id = BILL) => server.data.bills.find((bill) => bill.id === id) as Bill;
const findTypes = () => server.data.pushes.map(({ payload }) => payload.type);

const money = { amount: 142.8, currencyCode: 'EUR' };
const waiting = { money: { ...money, status: 'PENDING', payment: { requestId: 'r1' } } } as const;
const draft = { finalizeDate: null };

const states: Record<string, Partial<Bill>> = {
  draft,
  active: { ...draft, isActive: true },
  unpaid: {},
  free: { amount: 0, amountWithUpcomingItems: 0 },
  waiting: { paymentType: 'PAYMENT_TYPE_STRIPE', transaction: waiting },
  paid: { paymentType: 'PAYMENT_TYPE_EXTERNAL', transaction: { money: { ...money, status: 'APPROVED' } } },
  voided: { voidDate: '2026-01-01T00:00:00Z' },
};

const line = { billRef: BILL, description: 'Keys', amount: 5, quantity: 2, taxRate: 19 };
const card = { paymentMethodId: 'card-1', paymentType: 'PAYMENT_TYPE_STRIPE_CARD' };

const actions: Record<string, [method: string, path: string, body?: object]> = {
  read: ['GET', `/bills/v1.1/${BILL}/items`],
  write: ['POST', '/bill_items/v1.0', { billItem: line }],
  rewrite: ['PUT', `/bill_items/v1.0/${BILL}-item-1`, { billItem: { ...line, amount: 7 } }],
  erase: ['DELETE', `/bill_items/v1.0/${BILL}-item-1`],
  issue: ['POST', `/bills/v1.0/${BILL}/finalize`, { skipAutoCharge: true }],
  charge: ['POST', `/bills/v1.0/${BILL}/pay`, card],
  external: ['POST', `/bills/v1.0/${BILL}/pay`, { paymentType: 'PAYMENT_TYPE_EXTERNAL' }],
  gateway: ['POST', `/bills/v1.0/${BILL}/pay`, { paymentType: 'PAYMENT_TYPE_PAYPAL' }],
  cancel: ['POST', `/bills/v1.0/${BILL}/cancel_payment`],
  resend: ['POST', `/bills/v1.0/${BILL}/resend`],
  void: ['PUT', `/bills/v1.1/${BILL}/void`],
  delete: ['DELETE', `/bills/v1.1/${BILL}`],
};

/** By state: the actions of administrators and of the payer that succeed. The server rejects all others. */
test.each([
  ['draft', 'read write rewrite erase issue delete', 'read'],
  ['active', 'read write rewrite erase', 'read'],
  ['unpaid', 'read charge external resend void', 'read charge gateway'],
  ['free', 'read resend void', 'read'],
  ['waiting', 'read resend', 'read cancel'],
  ['paid', 'read resend', 'read'],
  ['voided', 'read', 'read'],
])('allows only matching actions for an invoice in the state "%s"', async (state, forAdministrators, forPayer) => {
  const felix = await server.signIn('felix@example.com');
  const jonas = await server.signIn('jonas@example.com');
  const bills = structuredClone(server.data.bills);
  const billItems = structuredClone(server.data.billItems);
  Object.assign(bills[0] ?? {}, states[state]);
  const listAllowed = async (client: TestClient) => {
    const allowed: string[] = [];
    for (const [name, [method, path, body]] of Object.entries(actions)) {
      Object.assign(server.data, structuredClone({ bills, billItems }));
      const response = await client(method, path, body);
      if (response.status === 200) allowed.push(name);
      else expect(server.data).toMatchObject({ bills, billItems });
    }
    return allowed.join(' ');
  };
  expect(await listAllowed(anna)).toBe(forAdministrators);
  expect(await listAllowed(ben)).toBe(forPayer);
  // Other users can only see who the payer is.
  for (const other of [felix, jonas]) {
    expect(await listAllowed(other)).toBe('read');
    const read = (await other('GET', `/bills/v1.1/${BILL}/items`)).body;
    expect(read).toEqual({
      bill: { id: BILL, organizationRef: 'harbor-pier', membershipRef: '3', title: '', upcomingItems: [] },
      billItems: [],
    });
  }
});

test("calculates the tax of each line, and fixes the total in the payer's currency when the invoice is issued", async () => {
  Object.assign(server.data.organizations[0] ?? {}, { taxIsInclusive: false, taxRate: 19 });
  const created = (await anna('POST', '/bills/v1.0', { bill: { companyRef: 'brightside' } })).body.bill;
  expect(created).toMatchObject({ title: 'INV-0049', amount: 0, upcomingItems: [], companyRef: 'brightside' });
  const billId = created.id as string;
  const finalize = () => anna('POST', `/bills/v1.0/${billId}/finalize`, {});
  expect((await finalize()).body.type).toBe('EXCEPTION_INVOICE_IS_EMPTY');

  const write = async (billItem: object) =>
    (await anna('POST', '/bill_items/v1.0', { billItem: { ...line, billRef: billId, ...billItem } })).body;
  expect((await write({ quantity: 0 })).type).toBe('EXCEPTION_INVOICE_PRICE_IS_NOT_VALID');
  expect((await write({ amount: -5 })).type).toBe('EXCEPTION_INVOICE_PRICE_IS_NOT_VALID');
  const { billItem } = await write({ amount: 0.35, quantity: 3, grossAmount: 0 });
  expect(billItem).toMatchObject({
    grossAmount: 1.25,
    taxAmount: 0.2,
    custom: { title: 'Keys', unitAmount: 0.35, quantity: 3 },
    userCreatedBy: { id: 'user-anna' },
    membershipRefCreatedBy: '1',
  });
  await write({ amount: 0.1, quantity: 1, taxRate: 0 });
  const changed = { billItem: { ...billItem, quantity: 6, taxRate: 0, type: 'BILL_ITEM_TYPE_PLAN' } };
  expect((await anna('PUT', `/bill_items/v1.0/${billItem.id}`, changed)).body.billItem).toMatchObject({
    grossAmount: 2.5,
    taxRate: 19,
    type: 'BILL_ITEM_TYPE_CUSTOM',
  });

  const issued = (await finalize()).body;
  expect(issued.bill).toMatchObject({ amount: 2.6, amountWithUpcomingItems: 2.6, altCurrencyCode: 'USD' });
  expect(issued.bill.altAmount).toBe(2.81);
  expect(issued.bill.transaction.money).toMatchObject({ amount: 2.81, currencyCode: 'USD', status: 'APPROVED' });
  expect((await finalize()).body.type).toBe('EXCEPTION_INVOICE_ALREADY_FINALIZED');
});

test('numbers the invoices of a location without gaps, and returns whether an invoice has recipients', async () => {
  const issue = async (payer: object) => {
    const { id } = (await anna('POST', '/bills/v1.0', { bill: payer })).body.bill;
    await anna('POST', '/bill_items/v1.0', { billItem: { ...line, billRef: id } });
    return (await anna('POST', `/bills/v1.0/${id}/finalize`, { skipAutoCharge: true })).body.bill;
  };
  const company = { organizationRef: 'harbor-pier', title: 'Newcomers' };
  const companyRef = (await anna('POST', '/companies/v1.0', { company })).body.company.id;
  expect(await issue({ companyRef })).toMatchObject({ title: 'INV-0045', hasRecipients: false });
  // The first member of a company becomes its manager.
  await anna('POST', `/companies/v1.1/${companyRef}/memberships/3`, { seen: { 3: '' } });
  expect(await issue({ companyRef })).toMatchObject({ title: 'INV-0046', hasRecipients: true });
  const titles = server.data.bills.map(({ organizationRef, title }) => `${organizationRef} ${title}`);
  expect(new Set(titles).size).toBe(titles.length);

  const [, elsewhere] = server.data.organizations;
  expect(createInvoice(server.data, elsewhere!, { membershipRef: '1' }).title).toBe('INV-0001');
});

test('keeps a separate draft and balance for each currency when the location changes its currency', async () => {
  const [organization] = server.data.organizations;
  const charge = (currencyCode: string) => {
    Object.assign(organization!, { currencyCode });
    return addToActiveDraft(
      server.data,
      organization!,
      { membershipRef: '3' },
      { id: currencyCode, grossAmount: 3, currencyCode },
    );
  };
  const { billRef } = charge('EUR');
  expect(charge('USD').billRef).not.toBe(billRef);
  expect(charge('EUR').billRef).toBe(billRef);
  charge('USD');
  expect((await ben('GET', '/memberships/v1.3/3')).body.membership).toMatchObject({
    billBalanceToPay: 0,
    billBalancesFormer: { EUR: { billBalanceToPay: -142.8 } },
  });
});

test("updates the payer's balances when an invoice is created, issued, voided or paid", async () => {
  const getBalances = async () => {
    const { billBalanceToPay, billBalanceTotal } = (await ben('GET', '/memberships/v1.3/3')).body.membership;
    return [billBalanceToPay, billBalanceTotal];
  };
  expect(await getBalances()).toEqual([-142.8, -142.8]);
  const { id } = (await anna('POST', '/bills/v1.0', { bill: { membershipRef: 3 } })).body.bill;
  await anna('POST', '/bill_items/v1.0', { billItem: { ...line, billRef: id, amount: 0.1, quantity: 2 } });
  expect(await getBalances()).toEqual([-142.8, -143]);
  // A draft that still collects charges doesn't count towards the balances.
  findBill(id).isActive = true;
  expect(await getBalances()).toEqual([-142.8, -142.8]);
  findBill(id).isActive = false;
  await anna('POST', `/bills/v1.0/${id}/finalize`, { skipAutoCharge: true });
  expect(await getBalances()).toEqual([-143, -143]);
  await anna(...actions.void!);
  expect(await getBalances()).toEqual([-0.2, -0.2]);
  await ben('POST', `/bills/v1.0/${id}/pay`, card);
  expect(await getBalances()).toEqual([0, 0]);
});

test('accepts only cards of the payer, and keeps an invoice unpaid when the card is declined', async () => {
  const felix = await server.signIn('felix@example.com');
  const pay = async (client: TestClient, billId: string, paymentMethodId: string) =>
    (await client('POST', `/bills/v1.0/${billId}/pay`, { ...card, paymentMethodId })).body.type;
  expect(await pay(ben, BILL, 'card-2')).toBe('EXCEPTION_PAYMENT_METHOD_NOT_VALID');
  expect(await pay(anna, BILL, 'card-2')).toBe('EXCEPTION_PAYMENT_METHOD_NOT_VALID');
  expect(await pay(felix, 'bill-4', 'card-3')).toBe('EXCEPTION_PAYMENT_FAILED');
  expect(findBill('bill-4')).not.toHaveProperty('transaction');
  expect(await pay(anna, BILL, 'card-1')).toBeUndefined();
  expect(await pay(anna, BILL, 'card-1')).toBe('EXCEPTION_CHANGED_MEANWHILE');

  const elif = await server.signIn('elif@example.com');
  Object.assign(findBill('bill-2'), { companyRef: 'tidewater' });
  expect(await pay(elif, 'bill-2', 'card-2')).toBe('EXCEPTION_PAYMENT_METHOD_NOT_VALID');
  Object.assign(findBill('bill-2'), { companyRef: 'brightside' });

  const offered = async (client: TestClient, query = '') =>
    (await client('GET', `/bills/v1.0/bill-2/payment_methods${query}`)).body.paymentMethods?.map(
      ({ id, type }: { id?: string; type: string }) => id ?? type.replace('PAYMENT_TYPE_', ''),
    );
  const daniel = await server.signIn('daniel@example.com');
  expect(await offered(anna, '?role=admin')).toEqual(['card-2', 'EXTERNAL']);
  expect(await offered(daniel)).toEqual(['card-2', 'STRIPE', 'PAYPAL']);
  expect(await offered(daniel, '?role=admin')).toBeUndefined();
  expect(await offered(ben)).toBeUndefined();
});

test('marks an invoice as paid only when the gateway has approved the payment', async () => {
  const begin = async () => (await ben(...actions.gateway!)).body;
  const first = await begin();
  expect(first.bill.transaction.money).toMatchObject({ status: 'PENDING', paymentType: 'PAYPAL_PAYMENT_TYPE' });
  setPaymentStatus(server.data, first.paymentRequest.id, 'FAILED');
  expect(findBill()).not.toHaveProperty('transaction');

  const second = await begin();
  expect((await ben(...actions.cancel!)).body.bill).not.toHaveProperty('transaction');
  setPaymentStatus(server.data, second.paymentRequest.id, 'APPROVED');
  expect(findBill()).not.toHaveProperty('transaction');

  const getDebt = async () => (await ben('GET', '/memberships/v1.3/3')).body.membership.billBalanceToPay;
  expect(await getDebt()).toBe(-142.8);
  const third = await begin();
  expect(await getDebt()).toBe(0);
  setPaymentStatus(server.data, third.paymentRequest.id, 'PROCESSING');
  expect((await ben(...actions.cancel!)).body.type).toBe('EXCEPTION_PAYMENT_ALREADY_FINISHED');
  setPaymentStatus(server.data, third.paymentRequest.id, 'APPROVED');
  expect(findBill().transaction?.money).toMatchObject({ status: 'APPROVED', amount: 142.8 });
  const paid = server.data.transactionsMoney.slice(-3).map(({ money: { status }, itemRef }) => [itemRef, status]);
  expect(paid).toEqual([
    [BILL, 'FAILED'],
    [BILL, 'CANCELED'],
    [BILL, 'APPROVED'],
  ]);
  const told = server.data.notifications.filter(({ details }) => JSON.stringify(details).includes(`"${BILL}"`));
  expect(told.map(({ type }) => type)).toEqual(['invoicePaymentSucceeded', 'invoicePaymentFailed']);
});

test('refunds a payment that is confirmed after its cancellation, and lists both in the history', async () => {
  const { paymentRequest } = (await ben(...actions.gateway!)).body;
  await ben(...actions.cancel!);
  handlePaymentOutcome(server.data, paymentRequest.id, 'APPROVED');
  expect(findBill()).not.toHaveProperty('transaction');
  const { transactionsMoney } = (await ben('GET', '/transactions/v1.2/money?userRef=user-ben')).body;
  expect(transactionsMoney.slice(0, 2)).toMatchObject([
    { type: 'TRANSACTION_MONEY_TYPE_REFUND', amount: -142.8, status: 'APPROVED' },
    { type: 'INVOICE_PAYMENT_CARD', amount: 142.8, status: 'APPROVED' },
  ]);
});

test('keeps an invoice paid if the transfer arrives after the payer has deleted their account', async () => {
  const { length } = server.data.transactionsMoney;
  const { paymentRequest } = (await ben(...actions.gateway!)).body;
  setPaymentStatus(server.data, paymentRequest.id, 'PROCESSING');
  expect((await ben('DELETE', '/users/v1.1/user-ben')).status).toBe(200);
  setPaymentStatus(server.data, paymentRequest.id, 'APPROVED');
  expect(findBill().transaction?.money?.status).toBe('APPROVED');
  expect(server.data.transactionsMoney.slice(length).map(({ money }) => money.amount)).toEqual([142.8]);
});

test('notifies payers of new invoices, and leaves an invoice unpaid if the automatic payment fails', async () => {
  const felix = await server.signIn('felix@example.com');
  await felix('PUT', '/push_notifications/v1.0/device_token', { deviceToken: 'phone' });
  const issue = async (amount: number) => {
    const { id } = (await anna('POST', '/bills/v1.0', { bill: { membershipRef: '9' } })).body.bill;
    await anna('POST', '/bill_items/v1.0', { billItem: { ...line, billRef: id, amount } });
    server.data.pushes.length = 0;
    server.data.mails.length = 0;
    return (await anna('POST', `/bills/v1.0/${id}/finalize`, {})).body.bill;
  };
  expect(await issue(5)).toMatchObject({ autoChargeFailed: true, finalizeDate: expect.any(String) });
  expect(findTypes()).toEqual(['BILL_AUTO_CHARGE_FAILED_PUSH']);
  expect(await issue(0)).not.toHaveProperty('autoChargeFailed');
  expect(server.data.pushes.map(({ body }) => body)).toEqual(['There is nothing to pay.']);
  const { items } = (await felix('GET', '/widgets/v1.0')).body;
  expect(items.flatMap(({ invoice }: { invoice?: Bill }) => (invoice ? [invoice.amount] : []))).toEqual([90, 10]);

  for (const method of server.data.paymentMethods) method.isDeclined = false;
  expect((await issue(5)).transaction.money.status).toBe('APPROVED');
  expect(findTypes()).toEqual(['BILL_AUTO_CHARGE_SUCCEEDED_PUSH']);
  expect(server.data.mails.map(({ text }) => text)).toEqual(['Thank you. This invoice has been paid. Total: €10.00.']);

  // Without a card, the invoice isn't charged, so no automatic payment has failed.
  server.data.paymentMethods = [];
  expect(await issue(5)).not.toHaveProperty('autoChargeFailed');
  expect(findTypes()).toEqual(['INVOICE_FINALIZE_PUSH']);
});

test('emails invoices and receipts as PDF attachments to the managers and the email address of a company', async () => {
  const daniel = await server.signIn('daniel@example.com');
  const readMails = () => server.data.mails.slice(0, 2).sort((one, other) => one.to.localeCompare(other.to));
  await anna('POST', '/bills/v1.0/bill-2/resend');
  const mails = readMails();
  expect(mails).toMatchObject([
    { to: 'daniel@example.com', text: expect.stringContaining('€671.20'), link: expect.stringContaining('/bill-2') },
    // No link, because this address has no account to sign in with.
    { to: 'invoices@brightside.example.com', text: expect.stringContaining('€671.20'), link: undefined },
  ]);
  const { body } = await daniel('POST', '/bills/v1.0/bill-2/pay', { ...card, paymentType: 'PAYMENT_TYPE_STRIPE' });
  setPaymentStatus(server.data, body.paymentRequest.id, 'APPROVED');
  const receipts = readMails();
  expect(receipts.map(({ to }) => to)).toEqual(mails.map(({ to }) => to));
  for (const { files } of mails) expect(files?.map(({ name }) => name)).toEqual(['INV-0042.pdf']);
  for (const { files } of receipts)
    expect(files?.map(({ name }) => name)).toEqual(['INV-0042.pdf', 'INV-0042 Receipt.pdf']);
  for (const { id } of [...mails, ...receipts].flatMap(({ files = [] }) => files)) {
    const file = await send(`${server.address}/welcome/files/${id}`, 'GET', {});
    expect(file.resume().headers['content-type']).toBe('application/pdf');
  }
});

test.each([
  ['with its members', ['POST /companies/v1.0/brightside/delete?deleteMemberships=true']],
  ['without its members', ['POST /companies/v1.0/brightside/delete']],
  [
    'after its manager has left the location',
    ['POST /memberships/v1.2/5/delete', 'POST /companies/v1.0/brightside/delete'],
  ],
  [
    'after its manager has become a regular member',
    ['PUT /memberships/v1.2/5', 'POST /companies/v1.0/brightside/delete'],
  ],
])('lets the last manager of a company pay its invoices when the company is deleted %s', async (_, steps) => {
  const { data } = server;
  const [daniel, jonas] = [await server.signIn('daniel@example.com'), await server.signIn('jonas@example.com')];
  const membership = { companyPermission: USER_COMPANY_MEMBER, companyRef: 'brightside' };
  for (const step of steps) {
    const [method = '', path = ''] = step.split(' ');
    expect((await anna(method, path, { membership })).status).toBe(200);
  }

  data.mails.length = 0;
  await anna('POST', '/bills/v1.0/bill-2/resend');
  expect(data.mails.map(({ to }) => to)).toContain('daniel@example.com');
  const { items } = (await daniel('GET', '/widgets/v1.0')).body;
  expect(items).toContainEqual(expect.objectContaining({ invoice: expect.objectContaining({ id: 'bill-2' }) }));
  expect((await daniel('GET', '/bills/v1.1/bill-2/items')).body.bill).toMatchObject({
    isOwn: true,
    amount: findBill('bill-2').amount,
  });
  expect((await jonas('GET', '/bills/v1.1/bill-2/items')).body.bill).not.toHaveProperty('amount');

  await anna('POST', '/companies/v1.1/brightside/restore');
  expect((await daniel('GET', '/bills/v1.1/bill-2/items')).body.bill).not.toHaveProperty('amount');
  await anna('POST', '/companies/v1.0/brightside/delete');
  const { paymentRequest } = (await daniel('POST', '/bills/v1.0/bill-2/pay', { paymentType: 'PAYMENT_TYPE_STRIPE' }))
    .body;
  setPaymentStatus(data, paymentRequest.id, 'APPROVED');
  expect(findBill('bill-2').transaction?.money?.status).toBe('APPROVED');
});

/** Returns the text of an invoice PDF, row by row. */
async function readPaper(id: string, locale = 'en') {
  const { parts } = await createInvoicePdfContent(server, findBill(id), locale);
  const rows = parts.flatMap((part) => [part.head ?? [], ...part.rows]);
  return rows.map((row) => row.join(' | ').replace(/[\u00a0\u202f]/g, ' '));
}

test('the PDF of an invoice contains everything needed to pay it, unless it was voided', async () => {
  const [organization] = server.data.organizations;
  const billingAddress = 'Harbor Pier GmbH\nVAT DE1';
  Object.assign(organization!, { billingAddress, bankDetails: 'Harbor Bank\nDE02 1203', billDueDays: 14 });
  const { id } = (await anna('POST', '/bills/v1.0', { bill: { membershipRef: 3 } })).body.bill;
  for (const [taxRate, amount] of [
    [19, 59.5],
    [7, 10.7],
    [0, 5],
  ])
    await anna('POST', '/bill_items/v1.0', { billItem: { ...line, billRef: id, taxRate, amount } });
  await anna('POST', `/bills/v1.0/${id}/finalize`, { skipAutoCharge: true });

  const writeDay = (days: number) =>
    new Date(Date.now() + days * DAY).toLocaleDateString('en', { dateStyle: 'medium', timeZone: 'Europe/Berlin' });
  const paper = await readPaper(id);
  expect(paper.join('\n')).toContain('Harbor Pier\nHarbor Pier GmbH\nVAT DE1');
  expect(paper).toEqual(
    expect.arrayContaining([
      'Invoice INV-0045 | Unpaid EUR 150.40',
      expect.stringMatching(
        new RegExp(`Ben Carter.* \\| Issue Date: ${writeDay(0)}\nPayment Due: ${writeDay(14)}$`, 's'),
      ),
      'Description | Quantity | Unit Price | Tax Rate | Amount',
      `Keys\n${writeDay(0)} | 2 | EUR 59.50 | 19% | EUR 119.00`,
      'Total | EUR 150.40',
      'Tax Rate | Net | Tax | Gross',
      '0% | EUR 10.00 | EUR 0.00 | EUR 10.00',
      '7% | EUR 20.00 | EUR 1.40 | EUR 21.40',
      '19% | EUR 100.00 | EUR 19.00 | EUR 119.00',
      'Bank Account:\nHarbor Bank\nDE02 1203',
    ]),
  );
  expect(await readPaper(id, 'uk')).toContain('Рахунок INV-0045 | Не сплачено 150,40 EUR');

  await anna('PUT', `/bills/v1.1/${id}/void`);
  const voided = (await readPaper(id)).join('\n');
  expect(voided).toContain('Invoice INV-0045 | Voided EUR 150.40');
  expect(voided).not.toMatch(/Bank|Due/);
  const { body } = await ben('GET', `/bills/v1.0/${id}/pdf?locale=en`);
  expect(body).toMatch(/^%PDF.*\/Type \/Page\n/s);
});

async function bookDesk(client: TestClient) {
  const startDate = new Date(Date.now() + 14 * 86_400_000).toISOString();
  const deskBooking = { deskRef: 'desk-1', seats: 1, startDate, paymentType: 'PAYMENT_TYPE_USER_BILL' };
  return (await client('POST', '/desk_bookings/v1.1', { deskBooking })).body.deskBooking;
}

/**
 * Creates an invoice for two desk bookings of Felix, €15 each. It stays a draft if `paymentType` is undefined, and
 * unpaid if it is empty.
 */
async function billDesks(paymentType?: string) {
  const felix = await server.signIn('felix@example.com');
  const known = new Set(server.data.bills);
  const bookings = [await bookDesk(felix), await bookDesk(felix)];
  const { billRef } = bookings[0].billItem;
  const issue = () => {
    findBill(billRef).isActive = false;
    return anna('POST', `/bills/v1.0/${billRef}/finalize`, { skipAutoCharge: true });
  };
  for (const method of server.data.paymentMethods) method.isDeclined = false;
  if (paymentType !== undefined) expect((await issue()).status).toBe(200);
  if (paymentType) {
    const payment = { paymentMethodId: 'card-3', paymentType: `PAYMENT_TYPE_${paymentType}` };
    expect((await anna('POST', `/bills/v1.0/${billRef}/pay`, payment)).status).toBe(200);
  }
  const cancel = async (index = 0) =>
    (await felix('DELETE', `/desk_bookings/v1.1/${bookings[index].id}`)).body.refund?.money;
  const tell = ({ amount, finalizeDate, transaction, voidDate }: Bill) =>
    `${(!finalizeDate && 'draft') || (voidDate && 'voided') || (transaction ? 'paid' : 'unpaid')} ${amount}`;
  const listInvoices = () => server.data.bills.filter((bill) => !known.has(bill)).map(tell);
  return { billRef, cancel, felix, listInvoices };
}

test.each<[on: string, paymentType: string | undefined, refund: number | undefined, one: string[], both: string[]]>([
  ['a draft', undefined, undefined, ['draft 15'], []],
  ['an unpaid invoice', '', undefined, ['voided 30', 'unpaid 15'], ['voided 30', 'voided 15']],
  [
    'an invoice paid outside the app',
    'EXTERNAL',
    15,
    ['paid 30', 'unpaid -15'],
    ['paid 30', 'unpaid -15', 'unpaid -15'],
  ],
  ['an invoice paid by card', 'STRIPE_CARD', 15, ['paid 30', 'paid -15'], ['paid 30', 'paid -15', 'paid -15']],
])(
  'removes or refunds the charge of a cancelled booking when it is on %s',
  async (_, paymentType, refund, one, both) => {
    const { billRef, cancel, listInvoices } = await billDesks(paymentType);
    const countPaid = () => server.data.notifications.filter(({ type }) => type === 'invoicePaymentSucceeded').length;
    const before = countPaid();
    expect(await cancel()).toBe(refund);
    expect(countPaid()).toBe(before);
    expect(listInvoices()).toEqual(one);
    // `formerAmount` is only set if a line costs less than before.
    const { billItems } = (await anna('GET', `/bills/v1.1/${server.data.bills.at(-1)?.id}/items`)).body;
    expect(billItems).toEqual([expect.not.objectContaining({ formerAmount: expect.anything() })]);
    const [paid, returned] = [findBill(billRef), server.data.bills.at(-1)].map((bill) => bill?.transaction?.money);
    expect(returned?.paymentMethodLabel).toBe(paid?.paymentMethodLabel);
    expect(await cancel(1)).toBe(refund);
    expect(listInvoices()).toEqual(both);
  },
);

test('deletes a draft whose period has ended when its last item is cancelled', async () => {
  const { billRef, cancel, listInvoices } = await billDesks();
  findBill(billRef).isActive = false;
  await cancel();
  expect(listInvoices()).toEqual(['draft 15']);
  await cancel(1);
  expect(listInvoices()).toEqual([]);
});

test.each([
  ['is disconnected', 'DELETE', '/integrations/stripe/v1.0/account?organizationRef=harbor-pier', undefined],
  [
    'has automatic refunds disabled',
    'PATCH',
    '/integrations/stripe/v1.0/account',
    { organizationId: 'harbor-pier', account: { refundsEnabled: false } },
  ],
])(
  'issues a refund invoice for administrators to pay out when the payment service %s',
  async (_, method, path, body) => {
    const { cancel, listInvoices } = await billDesks('STRIPE_CARD');
    expect((await anna(method, path, body)).status).toBe(200);
    await cancel();
    expect(listInvoices()).toEqual(['paid 30', 'unpaid -15']);
  },
);

test('sends the payer a single notification when an unpaid invoice is replaced', async () => {
  const { billRef, cancel } = await billDesks('');
  const { title } = Object.assign(findBill(billRef), { autoChargeFailed: true });
  const listNews = async (index: number) => {
    server.data.mails.length = 0;
    await cancel(index);
    return server.data.mails.map(({ text }) => text);
  };
  expect(await listNews(0)).toEqual([`It replaces ${title}, which you no longer need to pay. Total: €15.00.`]);
  expect(findBill(server.data.deskBookings.at(-1)?.billItem?.billRef)).toMatchObject({
    amount: 15,
    autoChargeFailed: true,
  });
  expect(await listNews(1)).toEqual(['This invoice was voided. You no longer need to pay it. Total: €15.00.']);
});

test('links a replaced invoice and its replacement to each other, with the changes', async () => {
  const { billRef, cancel, felix } = await billDesks('');
  const { title } = findBill(billRef);
  const [first] = server.data.billItems.filter((each) => each.billRef === billRef);
  // A line with a reduced price stays on the invoice.
  decreaseChargeOfSale(server.data, first?.itemRef, 4.5);
  await cancel(1);
  const after = server.data.bills.at(-1)!;
  const changes = [-4.5, -15].map((grossAmount) => ({ grossAmount, deskBooking: { desk: expect.anything() } }));

  for (const client of [anna, felix]) {
    const read = async (id: string) => (await client('GET', `/bills/v1.1/${id}/items`)).body;
    const [old, replacing] = [await read(billRef), await read(after.id)];
    expect(old.bill).toMatchObject({ corrections: [{ bill: { title: after.title, amount: 10.5 }, changes }] });
    expect(replacing.bill).toMatchObject({ corrected: { bill: { title, amount: 30 }, changes }, corrections: [] });
    expect(replacing.billItems).toMatchObject([{ grossAmount: 10.5, formerAmount: 15 }]);
    expect(replacing.billItems[0]).not.toHaveProperty('correctedBillTitle');
  }
  // Other users can't read either invoice through the other one.
  for (const id of [billRef, after.id])
    expect((await ben('GET', `/bills/v1.1/${id}/items`)).body).toEqual({
      bill: { id, organizationRef: 'harbor-pier', membershipRef: '9', title: '', upcomingItems: [] },
      billItems: [],
    });
  const paper = (await readPaper(after.id)).join('\n');
  expect(paper.split(title)).toHaveLength(2);
  expect(paper).toContain(`Correction to ${title}\nQuayside Tables Booking of Felix Braun: -EUR 4.50\n`);
  expect(paper).toContain('Previously EUR 15.00 | 1 | EUR 10.50');
});

test('corrects an invoice once when several of its items were cancelled during a pending payment', async () => {
  const { billRef, felix, listInvoices } = await billDesks('');
  const { paymentRequest } = (await felix('POST', `/bills/v1.0/${billRef}/pay`, { paymentType: 'PAYMENT_TYPE_STRIPE' }))
    .body;
  setPaymentStatus(server.data, paymentRequest.id, 'PROCESSING');
  await felix('DELETE', '/users/v1.1/user-felix');
  expect(listInvoices()).toEqual(['paid 30']);
  setPaymentStatus(server.data, paymentRequest.id, 'APPROVED');
  await anna('GET', '/settings/v1.0');
  expect(listInvoices()).toEqual(['paid 30', 'paid -30']);
});

test('corrects an invoice as soon as its payer cancels the pending payment', async () => {
  const { billRef, cancel, felix, listInvoices } = await billDesks('');
  await felix('POST', `/bills/v1.0/${billRef}/pay`, { paymentType: 'PAYMENT_TYPE_STRIPE' });
  await cancel();
  expect(listInvoices()).toEqual(['paid 30']);
  const { bill } = (await felix('POST', `/bills/v1.0/${billRef}/cancel_payment`)).body;
  expect(bill.voidDate).toEqual(expect.any(String));
  expect(listInvoices()).toEqual(['voided 30', 'unpaid 15']);
});

test('notifies payers of a refund after they have deleted their account, and names them on the refund invoice', async () => {
  const { felix, listInvoices } = await billDesks('EXTERNAL');
  await felix('DELETE', '/users/v1.1/user-felix');
  expect(listInvoices()).toEqual(['paid 30', 'unpaid -30']);
  const { id, title } = server.data.bills.at(-1)!;
  expect((await readPaper(id)).join()).toContain('Billed To:\nFelix Braun');
  expect(server.data.mails.find(({ to }) => to === 'felix@example.com')).toMatchObject({
    subject: title,
    text: 'This amount will be refunded to you. Total: -€30.00.',
  });
});

test('lets only administrators pay out a refund, and prevents them from voiding it', async () => {
  const { cancel, felix, listInvoices } = await billDesks('EXTERNAL');
  await anna('POST', '/memberships/v1.2/9/delete');
  await cancel();
  const credit = server.data.bills.find(({ amount }) => amount === -15)!;
  // A refund doesn't reduce the amount due for other invoices.
  const { billBalanceToPay, billBalanceTotal } = (await anna('GET', '/memberships/v1.3/9')).body.membership;
  expect([billBalanceToPay, billBalanceTotal]).toEqual([-90, -75]);
  const path = `/bills/v1.0/${credit.id}`;
  expect((await anna('PUT', `/bills/v1.1/${credit.id}/void`)).status).toBe(403);
  expect((await felix('POST', `${path}/pay`, { paymentType: 'PAYMENT_TYPE_STRIPE' })).status).toBe(400);
  for (const { id } of server.data.bills.filter((bill) => bill.membershipRef === '9' && !bill.transaction)) {
    expect((await anna('DELETE', '/memberships/v1.3/nonmembers/9')).body.type).toBe(
      'EXCEPTION_MEMBERSHIP_HAS_OPEN_BILLS',
    );
    await anna('POST', `/bills/v1.0/${id}/pay`, { paymentType: 'PAYMENT_TYPE_EXTERNAL' });
  }
  expect(listInvoices()).toEqual(['paid 30', 'paid -15']);
  await anna('POST', `${path}/resend`);
  const texts = server.data.mails.filter(({ subject }) => subject === credit.title).map(({ text }) => text);
  expect(texts).toEqual([
    'Your refund has been issued. Total: -€15.00.',
    'Your refund has been issued. Total: -€15.00.',
    'Felix Braun is owed a refund of €15.00. Once you have paid it out, mark the invoice as paid externally.',
    'This amount will be refunded to you. Total: -€15.00.',
  ]);
  const returned = server.data.transactionsMoney.find(({ itemRef }) => itemRef === credit.id)!;
  expect(JSON.stringify(await createReceiptPdfContent(server, returned, 'en'))).toContain(`Refund: ${credit.title}`);
  expect((await anna('GET', '/memberships/v1.3/9')).body.membership.billBalanceTotal).toBe(0);
  // The other booking could still be cancelled and refunded.
  expect((await anna('DELETE', '/memberships/v1.3/nonmembers/9')).body.type).toBe('EXCEPTION_MEMBERSHIP_HAS_BOOKINGS');
  await cancel(1);
  expect(listInvoices()).toEqual(['paid 30', 'paid -15', 'unpaid -15']);
});

test.each([
  ['unpaid', ''],
  ['paid', 'EXTERNAL'],
])(
  'corrects an invoice in its own currency and at its original exchange rate when it is %s',
  async (_, paymentType) => {
    server.data.memberships.find(({ id }) => id === 9)!.altCurrencyRef = 'harbor-pier-usd';
    await anna('PUT', '/alt_currencies/v1.0/harbor-pier-usd', { altCurrency: { exchangeRate: 24.04 } });
    const { billRef, cancel } = await billDesks(paymentType);
    const { altAmount = 0 } = findBill(billRef);
    await anna('PUT', '/alt_currencies/v1.0/harbor-pier-usd', { altCurrency: { exchangeRate: 2 } });
    Object.assign(server.data.organizations[0]!, { currencyCode: 'GBP' });
    await cancel();
    const correction = server.data.bills.at(-1)!;
    const sign = paymentType ? -1 : 1;
    expect(correction).toMatchObject({
      altAmount: (sign * altAmount) / 2,
      altCurrencyCode: 'USD',
      amount: sign * 15,
      currencyCode: 'EUR',
    });
    // 19% of the net amount in each currency.
    const taxes = [2.39, 57.57];
    const issued = server.data.billItems.findLast((each) => each.billRef === billRef)!;
    expect([issued.taxAmount, issued.altTaxAmount]).toEqual(taxes);
    const corrected = server.data.billItems.at(-1)!;
    expect([corrected.taxAmount, corrected.altTaxAmount]).toEqual(taxes.map((tax) => sign * tax));
  },
);

test('keeps the texts of an issued invoice when the location, desk or payer changes, and prints its number on the correction', async () => {
  const { billRef, cancel, felix } = await billDesks('EXTERNAL');
  const { title } = findBill(billRef);
  const paper = await readPaper(billRef);
  expect(paper.join()).toContain('Quayside Tables Booking of Felix');

  const renamed = { title: 'Renamed', billingAddress: 'Elsewhere', bankDetails: 'Other', billDueDays: 3 };
  const place = { timezoneId: 'Pacific/Auckland', ...renamed };
  expect((await anna('PATCH', '/organizations/v1.3/harbor-pier', { organization: place })).status).toBe(200);
  Object.assign(server.data.desks.find(({ id }) => id === 'desk-1') ?? {}, { title: 'Renamed' });
  await cancel();
  const correction = server.data.bills.find(({ amount }) => amount === -15)!;
  await felix('DELETE', '/users/v1.1/user-felix');
  expect(await readPaper(billRef)).toEqual(paper);
  const { bill, billItems } = (await anna('GET', `/bills/v1.1/${billRef}/items`)).body;
  expect(bill.timezoneId).toBe('Europe/Berlin');
  expect(billItems[0].deskBooking).toMatchObject({
    desk: { title: 'Quayside Tables' },
    userOwner: { name: 'Felix' },
    deleteDate: expect.any(String),
  });
  expect((await readPaper(correction.id)).join()).toContain(`Correction to ${title},Description`);
});

test('removes an event ticket from a draft when the event is cancelled', async () => {
  const [event] = server.data.events;
  const { id: eventRef } = Object.assign(event!, { isMoneyEnabled: true, moneyPrice: 9, isCreditsEnabled: false });
  const { body } = await ben('POST', '/event_users/v1.0', {
    eventUser: { eventRef, paymentType: 'PAYMENT_TYPE_USER_BILL' },
  });
  const { billRef } = body.eventUser.billItem;
  expect(findBill(billRef).amount).toBe(9);
  await anna('PUT', `/events/v1.0/${eventRef}/cancel`);
  expect(findBill(billRef).amount).toBe(0);
});

test('refunds nothing when an administrator has deleted the invoice line of a cancelled booking', async () => {
  const { cancel, listInvoices } = await billDesks();
  const [first] = server.data.billItems.filter(({ itemRef }) => itemRef).slice(-2);
  await anna('DELETE', `/bill_items/v1.0/${first?.id}`);
  expect(await cancel()).toBeUndefined();
  expect(listInvoices()).toEqual(['draft 15']);
});

describe('plans', () => {
  afterEach(() => jest.restoreAllMocks());
  const wait = async (days: number) => {
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + days * 86_400_000);
    await anna('GET', '/settings/v1.0');
  };
  const listBills = (payer: Partial<Bill>) =>
    server.data.bills.filter(({ companyRef, membershipRef }) =>
      payer.companyRef ? payer.companyRef === companyRef : payer.membershipRef === membershipRef,
    );
  /** Start dates of the plan periods that are billed, or will be billed next. */
  const listPeriods = (payer: Partial<Bill>) => {
    const bills = listBills(payer);
    const getStarts = (items: Partial<BillItem>[]) => items.flatMap(({ plan }) => plan?.startDate ?? []);
    return {
      billed: bills.flatMap(({ id }) => getStarts(server.data.billItems.filter(({ billRef }) => billRef === id))),
      upcoming: getStarts(bills.flatMap(({ upcomingItems }) => upcomingItems)),
    };
  };

  test.each([false, true])(
    'bills each period once when it starts, with automatic invoices set to %s',
    async (isWanted) => {
      const payer = { companyRef: 'brightside' };
      const company = server.data.companies.find(({ id }) => id === 'brightside')!;
      company.billAutoFinalize = isWanted;
      const active = listBills(payer).find(({ isActive }) => isActive)!;
      expect(active).toMatchObject({
        amount: 72,
        amountWithUpcomingItems: 652,
        upcomingItems: [{ plan: { title: 'Team' } }],
      });
      const next = company.planNextIntervalDateStart!;
      expect(listPeriods(payer)).toEqual({ billed: [], upcoming: [next] });

      jest.spyOn(Date, 'now').mockReturnValue(Date.parse(next) - 1);
      await wait(0);
      expect(active).toMatchObject({ isActive: true, amount: 72, amountWithUpcomingItems: 652 });
      await wait(1);
      expect(active).toMatchObject({ isActive: false, amount: 652, upcomingItems: [] });
      expect(active.transaction?.money?.status).toBe(isWanted ? 'APPROVED' : undefined);
      const receipt = server.data.mails.find(({ subject, text }) => subject === active.title && /been paid/.test(text));
      expect(receipt !== undefined).toBe(isWanted);
      const second = listPeriods(payer);
      expect(second).toEqual({ billed: [next], upcoming: [company.planNextIntervalDateStart] });

      // Requests after a long break bill all periods in between. Automatic payments are now disabled.
      company.billAutoPay = false;
      await wait(100);
      expect(
        listBills(payer)
          .slice(-4)
          .flatMap(({ transaction }) => transaction ?? []),
      ).toEqual([]);
      const { billed, upcoming } = listPeriods(payer);
      expect(billed.slice(0, 2)).toEqual([next, ...second.upcoming]);
      expect(new Set([...billed, ...upcoming]).size).toBe(5);
      expect(
        listBills(payer)
          .slice(-4)
          .map(({ amountWithUpcomingItems }) => amountWithUpcomingItems),
      ).toEqual([580, 580, 580, 580]);
    },
  );

  test('issues and charges no invoices automatically if the location has disabled invoices', async () => {
    const company = server.data.companies.find(({ id }) => id === 'brightside')!;
    company.billAutoFinalize = true;
    const active = listBills({ companyRef: 'brightside' }).find(({ isActive }) => isActive)!;
    const isAnnounced = async () =>
      (await anna('GET', `/bills/v1.1/${active.id}/items`)).body.bill.isAutoFinalizeEnabled;
    expect(await isAnnounced()).toBe(true);
    await anna('PATCH', '/organizations/v1.3/harbor-pier', { organization: { chargeCardEnabled: false } });
    expect(await isAnnounced()).toBe(false);
    await wait(40);
    expect(active).toMatchObject({ amount: 72, isActive: false });
    expect(active).not.toHaveProperty('finalizeDate');
    expect((await anna('POST', `/bills/v1.0/${active.id}/finalize`)).body.bill.transaction.money.status).toBe(
      'APPROVED',
    );
  });

  test("finalizes the draft invoice on the plan's last day when the plan ends in the middle of a billing period", async () => {
    const company = server.data.companies.find(({ id }) => id === 'brightside')!;
    const active = listBills({ companyRef: 'brightside' }).find(({ isActive }) => isActive)!;
    const planDateEnd = new Date(Date.now() + 86_400_000).toISOString();
    await anna('PUT', '/companies/v1.2/brightside/plan', { company: { ...company, planDateEnd } });
    expect((await anna('GET', `/bills/v1.1/${active.id}/items`)).body.bill.endDate).toBe(planDateEnd);
    await wait(2);
    await wait(1);
    expect(active.isActive).toBe(false);
  });

  test('bills an upcoming plan in advance when requested, and not again when it starts', async () => {
    const payer = { membershipRef: '11' };
    const issue = async () => {
      const prepaid = listBills(payer).find(({ finalizeDate }) => !finalizeDate);
      expect(prepaid).toMatchObject({ isPrepaid: true, amountWithUpcomingItems: 120 });
      return (await anna('POST', `/bills/v1.0/${prepaid?.id}/finalize`, { skipAutoCharge: true })).body;
    };
    // The plan can be billed again after the invoice was voided.
    await anna('PUT', `/bills/v1.1/${(await issue()).bill.id}/void`);
    const { bill, billItems } = await issue();
    expect(bill).toMatchObject({ amount: 120, amountWithUpcomingItems: 120, upcomingItems: [] });
    expect(billItems).toMatchObject([{ id: expect.any(String), plan: { title: 'Flex' } }]);
    await wait(20);
    const { startDate } = billItems[0].plan;
    expect(listPeriods(payer)).toEqual({ billed: [startDate, startDate], upcoming: [expect.any(String)] });
  });

  test('moves an upcoming plan to a new draft invoice when its draft invoice is deleted', async () => {
    const payer = { membershipRef: '11' };
    const [before] = listBills(payer);
    expect((await anna('DELETE', `/bills/v1.1/${before?.id}?total=120`)).status).toBe(200);
    expect(listBills(payer)).toMatchObject([{ isPrepaid: true, amountWithUpcomingItems: 120 }]);
    expect(listBills(payer)).not.toContain(before);
  });

  test.each([
    ['after it has started', 0, ['unpaid 50', 'unpaid 15']],
    ['before it starts', 30, ['voided 50']],
  ])('bills a yearly plan only for a period that has begun if it is ended %s', async (_, days, invoices) => {
    const planDateStart = new Date(Date.now() + days * 86_400_000).toISOString();
    const plan = { planDateStart, planPeriod: 'YEAR', planPrice: 50, planTitle: 'Bench', billDeskBookingEnabled: true };
    const known = new Set(server.data.bills);
    const felix = await server.signIn('felix@example.com');
    await anna('PUT', '/memberships/v1.2/9', { membership: { billAutoFinalize: true } });
    expect((await anna('POST', '/memberships/v1.3/9/plan/assign', plan)).status).toBe(200);
    const own = () => server.data.bills.filter((bill) => !known.has(bill) && bill.membershipRef === '9');
    if (days > 0) await anna('POST', `/bills/v1.0/${own()[0]?.id}/finalize`, { skipAutoCharge: true });
    else await bookDesk(felix);
    await anna('DELETE', '/memberships/v1.2/9/plan');
    await wait(1);
    expect(own().map(({ amount, voidDate }) => `${voidDate ? 'voided' : 'unpaid'} ${amount}`)).toEqual(invoices);
    expect(own().every(({ finalizeDate }) => finalizeDate)).toBe(true);
  });

  test.each([
    ['was ended', () => anna('DELETE', '/memberships/v1.2/3/plan')],
    ['was ended by deleting the account', () => ben('DELETE', '/users/v1.1/user-ben')],
  ])('bills no further periods once the subscription %s', async (_, end) => {
    const payer = { membershipRef: '3' };
    expect(listPeriods(payer).upcoming).toHaveLength(1);
    const issued = listBills(payer).filter(({ finalizeDate }) => finalizeDate);
    await end();
    await wait(40);
    expect(listPeriods(payer)).toEqual({ billed: [], upcoming: [] });
    expect(listBills(payer)).toEqual(issued);
  });
});
