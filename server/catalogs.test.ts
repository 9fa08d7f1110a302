/** @jest-environment node */
import { setPaymentStatus } from './money/gatewayPayments';
import { startTestServer } from './testClient';

const kinds = [
  {
    name: 'benefit',
    path: '/benefits/v1.0',
    categories: '/benefits/v1.0/categories',
    notFound: 'EXCEPTION_BENEFIT_NOT_FOUND',
  },
  {
    name: 'service',
    path: '/services/v1.0',
    categories: '/service_categories/v1.0',
    notFound: 'EXCEPTION_SERVICE_NOT_FOUND',
  },
];

test.each(kinds)('lets administrators fill a $name category, and shows it to members', async (kind) => {
  const { name, path, categories, notFound } = kind;
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  const ben = await server.signIn('ben@example.com');
  const organizationRef = 'harbor-pier';

  const sentCategory = { [`${name}Category`]: { organizationRef, title: 'Sport' } };
  expect((await ben('POST', categories, sentCategory)).status).toBe(403);
  const category = (await anna('POST', categories, sentCategory)).body[`${name}Category`];
  const categoryField = `${name}CategoryRef`;
  const listPath = `${path}?${categoryField}=${category.id}`;
  expect((await ben('GET', listPath)).body).toMatchObject({ [`${name}s`]: [], [`${name}Categories`]: [category] });

  server.data.badges.length = 0;
  const sent = {
    organizationRef,
    title: 'Kayak',
    visibilityType: 'members',
    templateEmail: 'Code 7',
    imageKey: 'product-1',
  };
  const item = (await anna('POST', path, { [name]: { ...sent, [categoryField]: category.id } })).body[name];
  expect(item).toMatchObject({
    title: 'Kayak',
    templateEmail: 'Code 7',
    coverUrl: expect.stringContaining('product-1'),
  });
  const marked = server.data.badges.map(({ userRef }) => userRef);
  expect(marked).toContain('user-ben');
  expect(marked).not.toContain('user-clara');
  expect(marked).not.toContain('user-anna');

  // Only administrators can read the text of the confirmation email. Requests without the text don't change it.
  const itemPath = `${path}/${item.id}`;
  const read = (await ben('GET', itemPath)).body;
  expect(read[name]).not.toHaveProperty('templateEmail');
  expect(read[`${name}Category`]).toEqual(category);
  const changed = { ...read[name], title: 'Canoe', visibilityType: 'admins', organizationRef: 'old-town-studios' };
  expect((await ben('PUT', itemPath, { [name]: changed })).status).toBe(403);
  expect((await anna('PUT', itemPath, { [name]: changed })).body[name]).toMatchObject({
    ...sent,
    title: 'Canoe',
    visibilityType: 'admins',
  });

  const hidden = (await ben('GET', itemPath)).body[name];
  expect(hidden).toEqual({
    id: item.id,
    organizationRef,
    [categoryField]: category.id,
    title: 'Canoe',
    visibilityType: 'admins',
    options: [],
  });
  expect((await server.createClient()('GET', listPath)).body[`${name}s`]).toEqual([]);

  await anna('DELETE', `${categories}/${category.id}`);
  expect((await anna('GET', itemPath)).body.type).toBe(notFound);
});

test('rejects a second application for a single-use benefit, and hides applications from other members', async () => {
  const server = await startTestServer();
  const ben = await server.signIn('ben@example.com');
  const grace = await server.signIn('grace@example.com');
  const apply = { userBenefitApplication: { comment: 'Hello' } };

  expect((await server.createClient()('POST', '/benefits/v1.0/benefit-2/apply', apply)).status).toBe(401);
  expect((await ben('POST', '/benefits/v1.0/benefit-2/apply', apply)).status).toBe(200);
  expect((await ben('POST', '/benefits/v1.0/benefit-2/apply', apply)).body.type).toBe(
    'EXCEPTION_BENEFIT_ALREADY_APPLIED',
  );
  expect((await grace('POST', '/benefits/v1.0/benefit-2/apply', apply)).status).toBe(200);
  expect((await ben('POST', '/benefits/v1.0/benefit-6/apply', apply)).status).toBe(403);
  for (const _ of ['once', 'again'])
    expect((await grace('POST', '/benefits/v1.0/benefit-1/apply', apply)).status).toBe(200);

  expect(server.data.mails.slice(0, 2)).toMatchObject([
    { to: 'grace@example.com', subject: 'The Quay Gym', text: 'Your first month is free with the code QUAY-30.' },
    { to: 'ben@example.com', subject: 'The Quay Gym' },
  ]);

  const own = '/benefits/v1.0/benefit-2/applications/user-ben';
  const { benefitApplications } = (await ben('GET', own)).body;
  expect(benefitApplications).toMatchObject([
    { number: 33, comment: 'Hello', benefit: { title: 'The Quay Gym' }, userRef: 'user-ben' },
  ]);
  const [application] = benefitApplications;
  for (const path of [
    own,
    `/benefits/v1.0/applications/${application.id}`,
    '/benefits/v1.0/applications?userRef=user-ben',
  ])
    expect((await grace('GET', path)).status).toBe(403);
});

describe('the shop', () => {
  const order = (sent: object, rest = {}) => ({
    serviceApplication: {
      serviceRef: 'product-6',
      serviceOptionRef: 'product-6-option-1',
      quantity: 2,
      paymentType: 'PAYMENT_TYPE_CREDITS_PERSONAL',
      ...sent,
    },
    ...rest,
  });

  test('charges the quoted price for an order', async () => {
    const server = await startTestServer();
    const jonas = await server.signIn('jonas@example.com');
    const { price, paymentMethods } = (
      await jonas('GET', '/shop/v1.0/options/product-6-option-1/payment_methods?quantity=2')
    ).body;
    // The plan of Jonas' company includes a discount of 10 %.
    expect(price).toMatchObject({ creditsUnitAmount: 1.8, creditsAmount: 3.6, moneyUnitAmount: 8.1 });
    expect(paymentMethods.map(({ type }: { type: string }) => type)).not.toContain('PAYMENT_TYPE_EXTERNAL');

    const { serviceApplication } = (await jonas('POST', '/service_applications/v1.0', order({}))).body;
    expect(serviceApplication).toMatchObject({
      quantity: 2,
      service: { title: 'Printer Credits' },
      transaction: { credits: { amount: -3.6 } },
    });
    expect(server.data.memberships.find(({ userRef }) => userRef === 'user-jonas')?.creditsBalance).toBe(20.4);
    const history = '/transactions/v1.2/credits?organizationRef=harbor-pier&userRef=user-jonas';
    expect((await jonas('GET', history)).body.transactionsCredits[0]).toMatchObject({
      amount: -3.6,
      order: { product: { title: 'Printer Credits' }, quantity: 2 },
    });

    // Administrators can only change the price of bookings.
    const anna = await server.signIn('anna@example.com');
    const { body } = await anna('POST', '/service_applications/v1.0', order({}, { priceCredits: 0 }));
    expect(body.type).toBe('EXCEPTION_BOOKING_PRICE_IS_NOT_VALID');

    const ben = await server.signIn('ben@example.com');
    expect((await ben('GET', `/service_applications/v1.0/${serviceApplication.id}`)).status).toBe(403);
    expect((await jonas('GET', `/service_applications/v1.0/${serviceApplication.id}`)).body.order.id).toBe(
      serviceApplication.id,
    );
  });

  test.each([
    ['with a negative quantity', { quantity: -2 }],
    ['of half an item', { quantity: 0.5 }],
    ['with an option of another product', { serviceOptionRef: 'product-1-option-1' }],
    ['of an unavailable option', { serviceRef: 'product-5', serviceOptionRef: 'product-5-option-2' }],
    [
      "of a product that can't be ordered in the app",
      { serviceRef: 'product-9', serviceOptionRef: 'product-9-option-1' },
    ],
    ['of a product that the buyer may not see', { serviceRef: 'product-10', serviceOptionRef: 'product-10-option-1' }],
    ['for free', { paymentType: 'PAYMENT_TYPE_FREE' }],
    ['that costs more credits than the buyer has', { quantity: 13 }],
    ['paid with credits of another location', {}, { membershipId: 4 }],
    ["paid with another user's card", { paymentType: 'PAYMENT_TYPE_STRIPE_CARD' }, { paymentMethodId: 'none' }],
  ])('rejects an order %s', async (_, sent: object, rest: object = {}) => {
    const server = await startTestServer();
    const ben = await server.signIn('ben@example.com');
    const count = server.data.orders.length;
    expect((await ben('POST', '/service_applications/v1.0', order(sent, rest))).status).toBeGreaterThanOrEqual(400);
    expect(server.data.orders).toHaveLength(count);
    expect(server.data.memberships.find(({ userRef }) => userRef === 'user-ben')?.creditsBalance).toBe(24);
  });

  test('quotes the tax rate of the product option, and a price in credits to members only', async () => {
    const server = await startTestServer();
    const { organizations, products } = server.data;
    for (const organization of organizations) organization.servicesVisibilityType = 'public';
    for (const product of products) product.visibilityType = 'public';
    const clara = await server.signIn('clara@example.com');
    const quote = async (optionId: string) =>
      (await clara('GET', `/shop/v1.0/options/${optionId}/payment_methods?quantity=1`)).body;

    const cake = await quote('product-5-option-1');
    expect(cake.price).toMatchObject({ taxRate: 7, moneyUnitAmount: 28 });
    expect(cake.price).not.toHaveProperty('creditsUnitAmount');
    expect((await quote('product-1-option-1')).price.taxRate).not.toBe(7);

    // Disabled prices are stored, but not charged.
    const ben = await server.signIn('ben@example.com');
    const [option] = products[5]?.options ?? [];
    for (const [change, price] of [
      [{ isCreditsEnabled: false }, { creditsAmount: 0, moneyAmount: 9 }],
      [
        { isCreditsEnabled: true, isMoneyEnabled: false },
        { creditsAmount: 2, moneyAmount: 0 },
      ],
    ]) {
      Object.assign(option ?? {}, change);
      const { body } = await ben('GET', '/shop/v1.0/options/product-6-option-1/payment_methods?quantity=1');
      expect(body.price).toMatchObject(price ?? {});
    }

    // A product is free if one of its prices is 0.
    Object.assign(products[0]?.options[0] ?? {}, { priceMoney: 0 });
    expect((await quote('product-1-option-1')).paymentMethods).toEqual([{ type: 'PAYMENT_TYPE_FREE' }]);
  });

  test('adds orders to invoices, and cancels orders whose payment at a gateway has failed', async () => {
    const server = await startTestServer();
    const ben = await server.signIn('ben@example.com');
    const buy = async (paymentType: string) =>
      (await ben('POST', '/service_applications/v1.0', order({ paymentType }))).body;
    const countNotifications = () => server.data.notifications.filter(({ type }) => type === 'orderCreated').length;
    const notificationCount = countNotifications();

    await buy('PAYMENT_TYPE_USER_BILL');
    const { billItems } = (await ben('GET', `/bills/v1.1/${server.data.billItems.at(-1)?.billRef}/items`)).body;
    expect(billItems.at(-1)).toMatchObject({
      type: 'BILL_ITEM_TYPE_SERVICE_APPLICATION',
      grossAmount: expect.any(Number),
      order: { product: { title: 'Printer Credits' }, productOption: { title: '100 pages' }, quantity: 2 },
    });

    Object.assign(server.data.products[5] ?? {}, { confirmationEmailEnabled: true, templateEmail: 'PIN 42' });
    const countMails = () => server.data.mails.filter(({ text }) => text === 'PIN 42').length;
    const { paymentRequest, serviceApplication } = await buy('PAYMENT_TYPE_STRIPE');
    setPaymentStatus(server.data, paymentRequest.id, 'FAILED');
    expect([countNotifications(), countMails()]).toEqual([notificationCount + 1, 0]);
    const { body } = await ben('GET', `/service_applications/v1.0/${serviceApplication.id}`);
    expect(body.order).toMatchObject({ deleteDate: expect.any(String), transaction: { money: { status: 'FAILED' } } });

    setPaymentStatus(server.data, (await buy('PAYMENT_TYPE_STRIPE')).paymentRequest.id, 'APPROVED');
    expect([countNotifications(), countMails()]).toEqual([notificationCount + 2, 1]);
  });

  test("keeps the client-generated id of a new option, so that a retry doesn't duplicate the option", async () => {
    const anna = await (await startTestServer()).signIn('anna@example.com');
    const { service } = (await anna('GET', '/services/v1.0/product-1')).body;
    const added = { id: '31872cb0-1616-11f1-9abc-0f1122334455', title: 'Half a month', isAvailable: true };
    const sent = { service: { ...service, options: [...service.options, added] } };
    await anna('PUT', '/services/v1.0/product-1', sent);
    const { options } = (await anna('PUT', '/services/v1.0/product-1', sent)).body.service;
    expect(options.at(-1)).toMatchObject(added);
    expect(options).toHaveLength(service.options.length + 1);
  });

  test('assigns a new id to an option if its id belongs to another product', async () => {
    const server = await startTestServer();
    const anna = await server.signIn('anna@example.com');
    const { service } = (await anna('GET', '/services/v1.0/product-1')).body;
    const [kept] = service.options;
    const stolen = { ...kept, id: 'product-2-option-1', priceMoney: 1 };
    const { options } = (
      await anna('PUT', '/services/v1.0/product-1', { service: { ...service, options: [kept, stolen] } })
    ).body.service;
    expect(options[0].id).toBe(kept.id);
    expect(options[1].id).not.toBe(stolen.id);
    expect(server.data.products[1]?.options[0]).toMatchObject({ id: stolen.id, priceMoney: 20 });
  });
});
