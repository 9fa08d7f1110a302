import { choosePhoto, dropResponse, expect, tapButton, test } from './journey';

const PLACE = '/suite/organizations/harbor-pier';

test('an administrator adds a product, two members buy it, and all three see the orders', async ({
  page,
  data,
  signIn,
}) => {
  const findProduct = () => data.products.find(({ title }) => title === 'Tote Bag');

  await test.step('the administrator creates a category, and a product with two options and a photo', async () => {
    await signIn('anna@example.com');
    await page.goto(`${PLACE}/settings/shop`);
    await tapButton(page, 'Create');
    await page.getByLabel('Name').fill('Fan Articles');
    await tapButton(page, 'Create');
    await expect(page.getByText('Fan Articles')).toBeVisible();

    await page.goto(`${PLACE}/shop`);
    await page.getByRole('button', { name: 'See All, Fan Articles' }).tap();
    await page.getByRole('button', { name: 'Add Product' }).last().tap();
    await page.getByLabel('Title').fill('Tote Bag');
    await choosePhoto(page);
    await page.getByRole('button', { name: /^Option 1/ }).tap();
    await page.getByLabel('Name').fill('Blue');
    await tapButton(page, 'Done');
    await page.getByRole('button', { name: 'Create' }).filter({ hasText: 'Create' }).tap();
    await page.getByLabel('Name').fill('Red');
    // With this attribute, phones show a keyboard with a decimal point.
    await expect(page.getByLabel('Price, ☆')).toHaveAttribute('inputmode', 'decimal');
    await page.getByLabel('Price, ☆').fill('2,5');
    await page.getByLabel('Price, €').fill('0');
    await tapButton(page, 'Done');
    await expect(page.getByText('Type a price above 0, or disable Money.')).toBeVisible();
    await page.getByLabel('Price, €').fill('12');
    await tapButton(page, 'Done');
    await expect(page.getByText('2.5 ☆ • €12.00')).toBeVisible();
    await page.getByRole('button', { name: 'Create' }).filter({ hasNotText: 'Create' }).tap();

    // Saving opens the page of the new product.
    await expect(page.getByRole('button', { name: 'Order' })).toBeVisible();
    expect(findProduct()).toMatchObject({
      coverUrl: expect.any(String),
      options: [{ title: 'Blue' }, { title: 'Red' }],
    });
  });

  const productPage = `${PLACE}/shop/product/${findProduct()?.id}`;

  await test.step('a member pays with credits', async () => {
    await signIn('ben@example.com');
    await page.goto(productPage);
    await page.getByRole('radio', { name: /Red/ }).tap();
    await tapButton(page, 'Order');
    await expect(page.getByText('Tote Bag (Red)')).toBeVisible();
    await page.getByRole('button', { name: 'Quantity +' }).tap();
    await tapButton(page, 'Get for 5 ☆');
    await expect(page.getByText('The order is successful.')).toBeVisible();
    await tapButton(page, 'Done');
    expect(data.memberships.find(({ userRef }) => userRef === 'user-ben')?.creditsBalance).toBe(19);
    await page.goto('/suite/account/orders');
    await expect(page.getByRole('button', { name: /Tote Bag × 2/ })).toBeVisible();
  });

  await test.step('another member pays through a gateway', async () => {
    await signIn('grace@example.com');
    await page.goto(productPage);
    await tapButton(page, 'Order');
    await page.getByText('New Payment Method').tap();
    const opening = page.waitForEvent('popup');
    await tapButton(page, 'Get for €10.00');
    await (await opening).getByRole('link', { name: 'Pay', exact: true }).tap();
    await expect(page.getByText('The order is successful.')).toBeVisible();
    await page.goto('/suite/account/orders');
    await expect(page.getByRole('button', { name: /Tote Bag × 1/ })).toBeVisible();
    await expect(page.getByText('Tote Bag × 2')).toBeHidden();
  });

  await test.step('the administrator sees both orders', async () => {
    await signIn('anna@example.com');
    await page.goto(`${PLACE}/shop/orders`);
    await expect(page.getByRole('button', { name: /Tote Bag \(Red\) × 2.*Ben Carter/ })).toBeVisible();
    await page.getByRole('button', { name: /Tote Bag \(Blue\) × 1.*Grace Hill/ }).tap();
    await expect(page.getByText('Order Details')).toBeVisible();
  });
});

test("a member's order is placed only once when the response is lost", { tag: '@plain' }, async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  expectedErrors.push(/ERR_INTERNET_DISCONNECTED/);
  await signIn('ben@example.com');
  await page.goto(`${PLACE}/shop/product/product-6`);
  const count = data.orders.length;
  await page.route('**/api/service_applications/v1.0', dropResponse);
  await tapButton(page, 'Order');
  await tapButton(page, 'Get for 2 ☆');
  await expect(page.getByText('The order is successful.')).toBeVisible();
  expect(data.orders).toHaveLength(count + 1);
});

test('a member applies for a benefit once when the response is lost', async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  expectedErrors.push(/ERR_INTERNET_DISCONNECTED/);
  await signIn('ben@example.com');
  await page.goto(`${PLACE}/benefits/benefit/benefit-1`);
  const count = data.benefitApplications.length;
  await page.route('**/api/benefits/v1.0/*/apply', dropResponse);
  await tapButton(page, 'Get');
  await tapButton(page, 'Submit');
  await expect(page.getByText('Good job!')).toBeVisible();
  expect(data.benefitApplications).toHaveLength(count + 1);
});

test('a guest signs in while applying for a benefit, and can apply only once', async ({
  page,
  data,
  expectedErrors,
}) => {
  expectedErrors.push(/status of 401/, /status of 403/);
  for (const organization of data.organizations) organization.benefitsVisibilityType = 'public';
  for (const benefit of data.benefits) benefit.visibilityType = 'public';
  const benefitPage = `${PLACE}/benefits/benefit/benefit-2`;
  const apply = page.getByRole('button', { name: 'Apply', exact: true });

  await page.goto(benefitPage);
  await apply.tap();
  await page.getByLabel('Email').fill('grace@example.com');
  await tapButton(page, 'Continue');
  await expect.poll(() => data.mails.find(({ to }) => to === 'grace@example.com')?.code).toBeTruthy();
  const code = data.mails.find(({ to }) => to === 'grace@example.com')?.code ?? '';
  await page.getByLabel('Confirmation Code').fill(code);

  await page.getByLabel('Comment').fill('Is there a sauna?');
  await tapButton(page, 'Submit');
  await expect(page.getByText('The confirmation email is on its way.')).toBeVisible();
  await tapButton(page, 'Done');
  await expect(apply).toBeDisabled();
  expect(data.benefitApplications.at(-1)).toMatchObject({ userRef: 'user-grace', comment: 'Is there a sauna?' });

  // Another user of the same device can still apply.
  await page.goto(`/welcome/ben?path=${benefitPage}`);
  await expect(apply).toBeEnabled();
});
