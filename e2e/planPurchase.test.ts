import { moveClock } from '../scripts/testClock';
import { setPaymentStatus } from '../server/money/gatewayPayments';
import { dropResponse, expect, tapButton, test, typeEmailAndCode } from './journey';

const PLACE = '/suite/organizations/harbor-pier';

test('a guest opens a plan from a link, signs in, and pays with a saved card', {
  tag: ['@plain', '@slow'],
}, async ({ page, data }) => {
  const card = data.paymentMethods.find(({ id }) => id === 'card-1')!;
  data.paymentMethods.push({ ...card, id: 'card-grace', userRef: 'user-grace', label: 'Visa •••• 1881' });
  await page.goto(`${PLACE}/membership/plans/plan-flex`);
  await tapButton(page, 'Subscribe');
  await typeEmailAndCode(page, data, 'grace@example.com');
  await expect(page.getByText('Your subscription will start immediately upon a successful payment.')).toBeVisible();
  await page.getByLabel('Billing Details').fill('Pier 7, Hamburg');
  await page.getByText('Visa •••• 1881').tap();
  await tapButton(page, 'Subscribe for €120.00');
  await expect(page.getByText('Thank you!')).toBeVisible();
  await tapButton(page, 'Done');
  await expect(page.getByText('Thank you!')).toBeHidden();

  await page.goto(`${PLACE}/membership/member/plan`);
  await expect(page.getByText('Flex')).toBeVisible();
  await expect(page.getByText('Current Period')).toBeVisible();
  await expect(page.getByText('The total price is €120.00')).toBeVisible();
  expect(data.memberships.find(({ userRef }) => userRef === 'user-grace')).toMatchObject({
    billingAddress: 'Pier 7, Hamburg',
    creditsBalance: 34,
  });
});

test('a new user buys a plan for a new company after a first payment has failed', async ({ page, data, signIn }) => {
  data.memberships = data.memberships.filter(({ userRef }) => userRef !== 'user-felix');
  await signIn('felix@example.com');
  await page.goto(`${PLACE}/membership/plans/plan-team?planPurchaseAsBusiness=true`);

  const pay = async (outcome: string) => {
    await page.getByLabel('Company Name').fill('Newcomers');
    await page.getByText('New Payment Method').tap();
    // The payments page doesn't exist before the company has been created.
    await expect(page.getByText(/Manage it on the Payments page/)).toBeVisible();
    await expect(page.getByRole('link', { name: 'Payments' })).toHaveCount(0);
    const opening = page.waitForEvent('popup');
    await tapButton(page, 'Subscribe for €580.00');
    await (await opening).getByRole('link', { name: outcome, exact: true }).tap();
  };

  await tapButton(page, 'Subscribe');
  await tapButton(page, 'Subscribe for €580.00');
  await expect(page.getByText('Type a Company Name.')).toBeVisible();
  await pay('Make the Payment Fail');
  await expect(page.getByText('The payment was declined. Try a different payment method.')).toBeVisible();
  await tapButton(page, 'Go Back');
  await tapButton(page, 'Subscribe');
  await pay('Pay');
  await expect(page.getByText('Thank you!')).toBeVisible();
  await tapButton(page, 'Done');

  await page.goto(`${PLACE}/membership/company/plan`);
  await expect(page.getByText('Team')).toBeVisible();
  await expect(page.getByText('40 ☆')).toBeVisible();
  expect(data.companies.filter(({ title, deleteDate }) => title === 'Newcomers' && !deleteDate)).toHaveLength(1);
});

test("a member can't buy a plan after self-signup was disabled, and pays nothing", async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  expectedErrors.push(/status of 404 .*plans/);
  await signIn('grace@example.com');
  await page.goto(`${PLACE}/membership/plans/plan-flex`);
  await tapButton(page, 'Subscribe');
  await page.getByText('New Payment Method').tap();
  Object.assign(data.plans.find(({ id }) => id === 'plan-flex') ?? {}, { selfSignupEnabled: false });
  await tapButton(page, 'Subscribe for €120.00');
  await tapButton(page, 'OK');
  // The alert shows the same text, and may still be closing.
  await expect(page.locator('#root').getByText('To subscribe to a plan, contact an administrator.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Subscribe' })).toHaveCount(0);
});

test('a member pays for a plan once, although a response is lost and the payment page is closed', async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  expectedErrors.push(/ERR_INTERNET_DISCONNECTED/);
  await signIn('grace@example.com');
  await page.goto(`${PLACE}/membership/plans/plan-flex`);
  await tapButton(page, 'Subscribe');
  await page.getByText('New Payment Method').tap();

  await page.route('**/plan-flex/purchase', dropResponse, { times: 1 });
  await tapButton(page, 'Subscribe for €120.00');
  await tapButton(page, 'OK');

  const openPaymentPage = async (button: string) => {
    const opening = page.waitForEvent('popup');
    await tapButton(page, button);
    return opening;
  };
  await (await openPaymentPage('Subscribe for €120.00')).close();
  await (await openPaymentPage('Complete Payment')).getByRole('link', { name: 'Pay', exact: true }).tap();
  await expect(page.getByText('Thank you!')).toBeVisible();
  const payments = data.transactionsMoney.filter(
    ({ createdByRef, goods }) => createdByRef === 'user-grace' && goods === 'Plan',
  );
  expect(payments.map(({ money }) => money.status)).toEqual(['APPROVED']);
});

test.describe('just before midnight', () => {
  test.use({ startTime: '2027-06-16T23:58:00+02:00' });

  test('a member buys a plan after midnight in a form that was opened before midnight', async ({
    page,
    data,
    signIn,
  }) => {
    await signIn('grace@example.com');
    await page.goto(`${PLACE}/membership/plans/plan-friend`);
    await tapButton(page, 'Subscribe');
    await expect(page.getByRole('button', { name: 'Subscribe for free' })).toBeEnabled();

    const nextDay = 5 * 60_000;
    await page.evaluate(moveClock, nextDay);
    const moveBack = moveClock(nextDay);
    // The dialog updates its dates every minute and whenever the user changes a field.
    await page.getByRole('switch', { name: 'Renewal' }).tap();
    await tapButton(page, 'Subscribe for free');
    await expect(page.getByText('Thank you!')).toBeVisible();
    moveBack();
    const subscriber = data.memberships.find(({ userRef }) => userRef === 'user-grace');
    expect(subscriber?.planDateStart).toMatch(/^2027-06-16T22:0/);
  });
});

for (const { name, end, text, isPaid } of [
  { name: 'succeeds', end: 'APPROVED', text: 'Thank you!', isPaid: true },
  { name: 'fails', end: 'FAILED', text: 'Payment Failed', isPaid: false },
] as const)
  test(`a company manager sees that the payment for a plan ${name} after the payment page was closed`, async ({
    page,
    data,
    signIn,
  }) => {
    await signIn('elif@example.com');
    await page.goto(`${PLACE}/membership/company/plan`);
    await page.getByRole('radio', { name: 'Team' }).tap();
    await tapButton(page, 'Continue');
    await tapButton(page, 'Subscribe');
    await page.getByText('New Payment Method').tap();
    const opening = page.waitForEvent('popup');
    await tapButton(page, 'Subscribe for €580.00');
    await (await opening).close();
    await expect(page.getByRole('button', { name: 'Complete Payment' })).toBeVisible();

    for (const requestId of data.gatewayPayments.keys()) setPaymentStatus(data, requestId, end);
    await expect(page.getByText(text)).toBeVisible();
    await tapButton(page, isPaid ? 'Done' : 'Go Back');
    await expect(page.getByText(text)).toBeHidden();
    if (!isPaid) await page.goBack();
    // The page below the form shows the outcome, too.
    await expect(page.getByText(isPaid ? 'Current Period' : 'Choose your plan')).toBeVisible();
  });

for (const { buyer, person, isBusiness, tag } of [
  { buyer: 'a new user', person: 'felix', isBusiness: false },
  { buyer: 'a new user with a new company', person: 'felix', isBusiness: true, tag: '@plain' },
  { buyer: 'a member with a new company', person: 'grace', isBusiness: true },
  { buyer: 'a company manager', person: 'elif', isBusiness: true },
])
  test(`${buyer} buys a plan, which stays pending until the bank transfer has arrived`, { tag: tag ?? [] }, async ({
    page,
    data,
    signIn,
  }) => {
    data.memberships = data.memberships.filter(({ userRef }) => userRef !== 'user-felix');
    await signIn(`${person}@example.com`);
    await page.goto(`${PLACE}/membership/plans/plan-flex?planPurchaseAsBusiness=${isBusiness}`);
    const openGateway = async () => {
      await tapButton(page, 'Subscribe');
      if (isBusiness && person !== 'elif') await page.getByLabel('Company Name').fill('Newcomers');
      await page.getByText('New Payment Method').tap();
      const opening = page.waitForEvent('popup');
      await tapButton(page, 'Subscribe for €120.00');
      return opening;
    };
    const pending = page.getByText(
      'The subscription is pending and will be canceled within 15 minutes if the payment is not completed.',
    );

    // Buyers who have closed the payment page can choose another payment method.
    await (await openGateway()).close();
    await expect(page.getByRole('button', { name: 'Complete Payment' })).toBeVisible();
    await page.getByRole('link', { name: 'Go Back' }).last().tap();
    await expect(pending).toBeVisible();
    await (await openGateway()).getByRole('link', { name: 'Pay by Bank Transfer' }).tap();
    await expect(page.getByText('Payment Pending')).toBeVisible();
    await page.getByRole('button', { name: 'Go Back' }).last().tap();

    const processing = page.getByText('Payment is processing...');
    await expect(processing).toBeVisible();
    await expect(page.getByRole('button', { name: 'Subscribe' })).toHaveCount(0);
    await page.goto(`${PLACE}/membership`);
    await expect(processing).toBeVisible();
    for (const requestId of data.gatewayPayments.keys()) setPaymentStatus(data, requestId, 'APPROVED');
    await page.reload();
    await expect(page.getByRole('button', { name: 'Subscription' }).first()).toBeVisible();
    await expect(processing).toHaveCount(0);
  });
