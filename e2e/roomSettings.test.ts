import { choosePhoto, expect, holdRequests, tapButton, tapMenuItem, test } from './journey';

test('an administrator creates a room with a photo, edits it, and deletes it', async ({ page, data, signIn }) => {
  await signIn('anna@example.com');
  const findRoom = () => data.rooms.find(({ title }) => title === 'Anchor');
  await page.goto('/suite/organizations/harbor-pier/settings');
  await page.getByRole('button', { name: 'Rooms On' }).tap();

  await test.step('saving waits until the photo is uploaded', async () => {
    await tapButton(page, 'Add');
    await tapButton(page, 'Create');
    await expect(page.getByText('Type a Name.')).toBeVisible();
    await page.getByLabel('Name').fill('Anchor');
    await page.getByLabel('Seating Capacity').fill('6');

    const finishUpload = await holdRequests(page, '**/storage');
    await choosePhoto(page);
    await tapButton(page, 'Create');
    await expect(page.getByRole('button', { name: 'Create' })).toBeDisabled();
    expect(findRoom()).toBeUndefined();
    finishUpload();
    await expect(page.getByText('1 ☆ • €10.00 / hr')).toBeVisible();
    expect(findRoom()).toMatchObject({ numberOfSeats: 6, imageUrl: expect.stringContaining('/') });
  });

  await test.step('a room that becomes free of charge keeps its photo', async () => {
    // The new room is the first one in the list.
    await tapMenuItem(page, 'Edit');
    await page.getByRole('switch', { name: 'Credits' }).tap();
    // Another administrator has turned off the price in money in the meantime, so the room has no price left.
    Object.assign(findRoom() ?? {}, { isMoneyEnabled: false });
    await tapButton(page, 'Save');
    await expect(page.getByText('There is no price set. This will be free.')).toBeVisible();
    await tapButton(page, 'Cancel');
    expect(findRoom()).toHaveProperty('isCreditsEnabled', true);
    await page.getByRole('switch', { name: 'Money' }).tap();
    await page.getByRole('switch', { name: 'Check In' }).tap();
    await page.getByLabel('Early Check In').selectOption({ label: '5 minutes' });
    await tapButton(page, 'Save');
    await tapButton(page, 'OK');
    await expect.poll(findRoom).toMatchObject({
      isMoneyEnabled: false,
      bookingCheckInInterval: 'CHECK_IN_INTERVAL_TYPE_FIVE_MINUTES',
      imageUrl: expect.stringContaining('/'),
    });
    await expect(page.getByText('€10.00 / hr')).toBeHidden();
  });

  await test.step('the administrator deletes the photo', async () => {
    await tapMenuItem(page, 'Edit');
    await tapButton(page, 'Choose Photo');
    await tapButton(page, 'Delete Photo');
    await tapButton(page, 'Save');
    await expect.poll(() => findRoom()?.imageKey).toBeNull();
  });

  await test.step('the administrator deletes the room', async () => {
    await tapMenuItem(page, 'Delete');
    await tapButton(page, 'OK');
    await expect(page.getByText('Anchor')).toHaveCount(0);
    expect(findRoom()).toHaveProperty('deleteDate');
  });
});
