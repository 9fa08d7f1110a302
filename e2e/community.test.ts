import { addMember } from '../server/members';
import { dropResponse, expect, holdRequests, tapButton, tapMenuItem, test } from './journey';

const community = '/suite/organizations/harbor-pier/community';

const devices = { phone: { width: 390, height: 844 }, tablet: { width: 1024, height: 768 } };

for (const [device, viewport] of Object.entries(devices))
  test.describe(`on a ${device}`, () => {
    test.use({ viewport });

    test('an administrator creates a company, adds members, deletes it and restores it', async ({
      page,
      data,
      signIn,
      expectedErrors,
    }) => {
      test.slow();
      // The page of a request may still refetch it when it is approved.
      expectedErrors.push(/status of 404 .*membership_requests/);
      const findCompany = () => data.companies.find(({ title }) => title === 'Harbour Press');
      const findMember = (email: string) => {
        const account = data.accounts.find((each) => each.email === email);
        return data.memberships.find(({ userRef }) => userRef === account?.userRef);
      };

      await test.step('the administrator creates the company and invites its manager', async () => {
        await signIn('anna@example.com');
        await page.goto(community);
        await tapButton(page, 'Add');
        await tapButton(page, 'Create Company');
        await page.getByLabel('Name').fill('Harbour Press');
        await tapButton(page, 'Create');
        await expect(page.getByText('The company has no members.')).toBeVisible();

        await tapButton(page, 'Invite');
        await page.getByLabel('First Name').fill('Nora');
        await page.getByLabel('Email').fill('nora@example.com');
        await tapButton(page, 'Send Invitation');
        await expect(page.getByText(/^nora@example.com was invited/)).toBeVisible();

        await page.getByRole('link', { name: /back$/i }).last().tap();
        // Wait for the member's menu: the page has its own "More" button, which is shown earlier.
        await expect(page.getByRole('button', { name: 'More, Nora' })).toBeVisible();
        // The first member of a company becomes its manager, who gets the invoices.
        await expect(page.getByText('Manager', { exact: true })).toBeVisible();
        await tapButton(page, /^More, Nora/);
        await page.getByRole('menuitem', { name: 'Make Member' }).tap();
        await expect(page.getByText('Manager', { exact: true })).toHaveCount(0);
        await tapButton(page, /^More, Nora/);
        await page.getByRole('menuitem', { name: 'Make Manager' }).tap();
        await expect(page.getByText('Manager', { exact: true })).toBeVisible();
      });

      await test.step('the manager requests an invitation for a colleague', async () => {
        // Skip the consent screens of new users.
        const date = new Date().toISOString();
        const account = data.accounts.find(({ email }) => email === 'nora@example.com');
        Object.assign(account ?? {}, { privacyConsentDate: date, termsConsentDate: date });
        await signIn('nora@example.com');
        await page.goto('/suite/organizations/harbor-pier/membership/company/profile');
        await tapButton(page, 'Invite User');
        await page.getByLabel('First Name').fill('Otto');
        await page.getByLabel('Email').fill('otto@example.com');
        await tapButton(page, 'Request Invitation');
        await expect(page.getByText('Good job!')).toBeVisible();
        await tapButton(page, 'Done');
        await expect(page.getByText('Otto')).toBeVisible();
      });

      await test.step('the administrator approves the request after a warning that the colleague leaves another company', async () => {
        await signIn('anna@example.com');
        await page.goto(community);
        await page.getByRole('tab', { name: 'Requests, 3' }).tap();
        await tapButton(page, /^Otto/);
        await expect(page.getByText('Invited by Nora.')).toBeVisible();
        // Another company has added the colleague in the meantime.
        const { organizationRef, userRef } = data.membershipRequests.find(
          ({ companyRef }) => companyRef === findCompany()?.id,
        )!;
        addMember({ data }, { organizationRef, userRef, companyRef: 'tidewater' });
        Object.assign(data.desks[0]!, { companies: [{ id: 'tidewater', title: 'Tidewater' }] });
        await tapButton(page, 'Approve');
        await expect(page.getByText(/^Otto will leave Tidewater.*lose their upcoming bookings/)).toBeVisible();
        await tapButton(page, 'OK');
        await expect(page.getByText('Invited by Nora.')).toHaveCount(0);
        await expect.poll(() => findMember('otto@example.com')?.companyRef).toBe(findCompany()?.id);
      });

      await test.step('the administrator moves a member from another company', async () => {
        await page.getByText('Harbour Press').filter({ visible: true }).tap();
        await expect(page.getByText('2 members')).toBeVisible();
        await tapButton(page, 'Add');
        await page.getByRole('textbox', { name: 'Search' }).fill('jonas');
        await expect(page.getByRole('checkbox')).toHaveCount(1);
        await page.getByRole('checkbox', { name: 'Jonas Berg' }).tap();
        await tapButton(page, 'Save');
        await expect(page.getByText(/^Jonas Berg will leave Brightside Design/)).toBeVisible();
        await tapButton(page, 'OK');
        await expect(page.getByText('3 members')).toBeVisible();
        await expect(page.getByRole('button', { name: 'More, Jonas Berg' })).toBeVisible();
      });

      await test.step('the administrator deletes the company, whose members stay at the location, and restores it', async () => {
        await tapMenuItem(page, 'Delete');
        await tapButton(page, 'OK');
        // Deleting the company returns to the page of a member, who no longer has a company.
        await expect(page.getByText('Select Company')).toBeVisible();
        expect(findMember('jonas@example.com')).toMatchObject({ type: 'member', companyRef: null });

        await page.goto(`${community}/nonmembers`);
        await tapButton(page, /^Harbour Press/);
        await tapButton(page, 'Restore');
        await expect(page.getByText('Restored successfully.')).toBeVisible();
        await expect(page.getByText('The company has no members.')).toBeVisible();
      });
    });
  });

test('the requests of a company disappear when an administrator deletes it', async ({ page, signIn }) => {
  await signIn('anna@example.com');
  await page.goto(`${community}?tab=requests`);
  await expect(page.getByRole('button', { name: /Ines Costa/ })).toBeVisible();
  await page.getByRole('tab', { name: 'Companies' }).tap();
  await tapButton(page, /^Brightside Design/);
  await tapMenuItem(page, 'Delete');
  await tapButton(page, 'OK');
  await page.getByRole('tab', { name: 'Requests' }).tap();
  await expect(page.getByRole('button', { name: /Oskar Lind/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /Ines Costa/ })).toHaveCount(0);
});

test('an administrator is warned before removing the only manager of a company', async ({ page, data, signIn }) => {
  await signIn('anna@example.com');
  const daniel = data.memberships.find(({ userRef }) => userRef === 'user-daniel');
  await page.goto(`${community}/users/${daniel?.id}`);
  await tapMenuItem(page, 'Remove');
  await expect(page.getByText(/Brightside Design will no longer have a manager/)).toBeVisible();
  await tapButton(page, 'OK');
  await expect.poll(() => daniel?.type).toBe('nonmember');
});

test('the only manager of a company leaves it after a warning, and returns to their own membership', {
  tag: '@slow',
}, async ({ page, signIn }) => {
  await signIn('daniel@example.com');
  await page.goto('/suite/organizations/harbor-pier/membership/company/profile');
  await tapButton(page, 'More, Daniel Okafor');
  await page.getByRole('menuitem', { name: 'Remove' }).tap();
  await expect(page.getByText('You are the only manager of the company.')).toBeVisible();
  await tapButton(page, 'OK');
  await expect(page.getByText('Personal', { exact: true })).toBeVisible();
  await expect(page.getByText('Brightside Design')).toHaveCount(0);
});

test('an administrator resends an invitation whose response was lost, and the user is invited once', {
  tag: '@plain',
}, async ({ page, signIn, connection, expectedErrors }) => {
  expectedErrors.push(/status of 400/);
  const invitations = '**/api/memberships/v1.3';
  const invite = async () => {
    await page.goto(community);
    await tapButton(page, 'Add');
    await tapButton(page, 'Invite User');
    await page.getByLabel('First Name').fill('Nora');
    await page.getByLabel('Email').fill('Nora@example.com');
    await tapButton(page, 'Send Invitation');
  };
  await signIn('anna@example.com');
  await page.route(invitations, async (route) => {
    await connection.lose();
    await dropResponse(route);
  });
  await invite();
  await tapButton(page, 'OK');
  await page.unroute(invitations);
  await connection.restore();
  await tapButton(page, 'Send Invitation');
  await expect(page.getByText(/^nora@example.com was invited/)).toBeVisible();

  await invite();
  await expect(page.getByText('Such member already exists.')).toBeVisible();
});

test('the confirmation for removing a member shows their name, and only opens while their page is open', async ({
  page,
  data,
  signIn,
}) => {
  await signIn('anna@example.com');
  const daniel = data.memberships.find(({ userRef }) => userRef === 'user-daniel');
  await page.goto(`${community}/users/${daniel?.id}`);
  await expect(page.getByRole('button', { name: 'More' }).first()).toBeVisible();
  const respond = await holdRequests(page, '**/api/companies/**');

  const question = page.getByRole('dialog', { name: 'Remove User' });
  await tapMenuItem(page, 'Remove');
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  await page.goBack();
  const response = page.waitForResponse(/companies/);
  respond();
  await response;
  await tapMenuItem(page, 'Remove');
  await expect(question).toContainText('Daniel Okafor');
  await tapButton(page, 'Cancel');
  await expect(question).toHaveCount(0);
});
