import { expect, test } from './journey';

test('a guest opens a page from a link, and returns to the first page of its tab', async ({ page }) => {
  await page.goto('/suite/account/orders');
  await expect(page.getByRole('link').first()).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(0);
  await page.reload();
  await page.getByRole('link').first().tap();
  await expect(page.getByRole('tab', { name: 'Account' })).toHaveAttribute('aria-selected', 'true');
  await expect(page).toHaveURL('/suite/account');

  await page.getByRole('tab', { name: 'Locations' }).tap();
  await expect(page).toHaveURL('/suite/organizations');
  await page.getByRole('tab', { name: 'Account' }).tap();
  await expect(page).toHaveURL('/suite/account');
  await page.goBack();
  await expect(page).toHaveURL('/suite/organizations');
  await expect(page.getByRole('tab', { name: 'Locations' })).toHaveAttribute('aria-selected', 'true');
});

test("an administrator creates a company in a dialog, and the browser's back button returns to the list", async ({
  page,
  signIn,
}) => {
  const community = '/suite/organizations/harbor-pier/community';
  await signIn('anna@example.com');
  await page.goto(community);
  await page.getByRole('button', { name: 'Add', exact: true }).tap();
  await page.getByRole('button', { name: 'Create Company' }).last().tap();
  await page.getByLabel('Name').fill('Harbour Press');
  await page.getByRole('button', { name: 'Create', exact: true }).tap();
  await expect(page).toHaveURL(/\/community\/companies\//);
  await page.goBack();
  await expect(page).toHaveURL(community);
});

test('an administrator deletes a record that was opened from a link, and returns to the list', async ({
  page,
  data,
  signIn,
}) => {
  const pages = {
    events: data.events[0]?.id,
    'feed/activities': data.activities[0]?.id,
    'information/guide': data.guides[0]?.id,
    visitors: data.visits[0]?.id,
  };
  await signIn('anna@example.com');
  for (const [path, id] of Object.entries(pages))
    await test.step(path, async () => {
      await page.goto(`/suite/organizations/harbor-pier/${path}/${id}`);
      await page.getByRole('button', { name: 'More', exact: true }).first().tap();
      await page
        .getByRole('menuitem', { name: /Delete|Cancel/ })
        .last()
        .tap();
      await page.getByRole('button', { name: 'OK', exact: true }).tap();
      await expect(page).toHaveURL(`/suite/organizations/harbor-pier/${path.split('/')[0]}`);
    });
});

test('an administrator approves a request, and the page of the new member replaces it in the browser history', async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  // The page may still refetch the request when it is approved.
  expectedErrors.push(/status of 404 .*membership_requests/);
  await signIn('anna@example.com');
  await page.goto('/suite/account');
  await page.goto(`/suite/organizations/harbor-pier/community/requests/${data.membershipRequests[0]?.id}`);
  await page.getByRole('button', { name: 'Approve', exact: true }).tap();
  await expect(page).toHaveURL(/\/community\/users\//);
  await page.goBack();
  await expect(page).toHaveURL('/suite/account');
});

test("a guest leaves the page of a missing record, and the browser's back button doesn't return to it", async ({
  page,
  expectedErrors,
}) => {
  expectedErrors.push(/status of 404/);
  await page.goto('/suite/account');
  await page.goto('/suite/organizations/harbor-pier/rooms/gone');
  await page.getByRole('button', { name: 'Return', exact: true }).tap();
  await expect(page).toHaveURL('/suite/organizations/harbor-pier/rooms');
  await page.goBack();
  await expect(page).toHaveURL('/suite/account');
});
