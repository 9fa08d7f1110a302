import type { Page } from '@playwright/test';
import type { Data } from '../server/data/data';
import type { Event } from '../src/data/records/event';
import { choosePhoto, expect, tapButton, test, typeEmailAndCode } from './journey';

const EVENTS = '/suite/organizations/harbor-pier/events';

const findEvent = ({ events }: Data, name: string) => events.find(({ title }) => title === name) as Event;
const findTicket = ({ eventUsers }: Data, eventRef: string, userRef: string) =>
  eventUsers.find((each) => each.eventRef === eventRef && each.userRef === userRef && !each.deleteDate);

async function tapMenu(page: Page, name: string) {
  await tapButton(page, 'More');
  await page.getByRole('menuitem', { name, exact: true }).tap();
}

test('an event is written, joined, checked in at the door, and its ticket cancelled', async ({
  page,
  data,
  signIn,
}) => {
  await signIn('anna@example.com');

  await test.step('an administrator writes it in the clocks of the location, and names a host', async () => {
    await page.goto(EVENTS);
    await tapButton(page, 'Create Event');
    await choosePhoto(page);
    await page.getByLabel('Name').fill('Harbour Walk');
    await page.getByRole('button', { name: /^Start/ }).tap();
    await page.getByRole('table').waitFor();
    await page.keyboard.press('PageDown');
    await tapButton(page, 'OK');
    await page.locator('input[type=time]').fill('18:30');
    await tapButton(page, 'OK');
    await page.getByLabel('Price, €').fill('12,5');
    await page.getByLabel('Refund Policy').selectOption({ label: '1 day' });
    await tapButton(page, 'Create');

    await expect(page.getByText('Hosts')).toBeVisible();
    const event = findEvent(data, 'Harbour Walk');
    expect(event).toMatchObject({ moneyPrice: 12.5, creditsPrice: 1, imageUrl: expect.stringContaining('/') });
    expect(Date.parse(event.endDate) - Date.parse(event.startDate)).toBe(3_600_000);
    await expect(page.getByText('6:30 PM')).toBeVisible();

    await tapButton(page, 'Add');
    await page.getByRole('checkbox', { name: /Grace Hill/ }).tap();
    await tapButton(page, 'Save');
    await expect(page.getByRole('button', { name: 'Grace Hill' })).toBeVisible();
  });
  const { id: eventId } = findEvent(data, 'Harbour Walk');

  await test.step('a member joins, pays on the page of a gateway, and has the code', async () => {
    await signIn('ben@example.com');
    await page.goto(`${EVENTS}/${eventId}`);
    await tapButton(page, 'Join');
    await page.getByText('PayPal').tap();
    const opening = page.waitForEvent('popup');
    await tapButton(page, 'Join for €12.50');
    await (await opening).getByRole('link', { name: 'Pay', exact: true }).tap();
    await expect(page.getByText("You've successfully joined the event.")).toBeVisible();
    await tapButton(page, 'Done');
    await expect(page.getByText('Attendees (1)')).toBeVisible();
    await tapButton(page, 'View Ticket');
    await expect(page.getByText('€12.50')).toBeVisible();
  });
  const ticket = findTicket(data, eventId, 'user-ben');

  await test.step('a host who is moved to the attendees counts among them', async () => {
    await signIn('anna@example.com');
    await page.goto(`${EVENTS}/${eventId}`);
    await tapButton(page, 'Grace Hill');
    await tapMenu(page, 'Move to attendees');
    await expect(page.getByText('Attendees (2)')).toBeVisible();
  });

  await test.step('whoever moves it reads first whom that concerns', async () => {
    await tapMenu(page, 'Edit');
    await page.getByRole('textbox', { name: 'Location' }).fill('Pier 3');
    await expect(page.getByText('This change affects attendees and hosts.')).toBeVisible();
    await tapButton(page, 'Save');
    await expect(page.getByText('Pier 3')).toBeVisible();
  });

  await test.step('the code leads to the check-in, once', async () => {
    await page.goto(`${EVENTS}/ticket/${ticket?.id}`);
    await tapButton(page, 'Check In');
    await expect(page.getByRole('button', { name: 'Checked In' })).toBeDisabled();
  });

  await test.step('the money goes back by the rule of the event', async () => {
    await tapMenu(page, 'Cancel Ticket');
    await expect(page.getByText('The payment may be refunded.')).toBeVisible();
    await tapButton(page, 'OK');
    await expect(page.getByText('€12.50 refund initiated.')).toBeVisible();
    expect(findTicket(data, eventId, 'user-ben')).toBeUndefined();
  });

  await test.step('the code of a cancelled ticket lets nobody in, and leaves nothing to do', async () => {
    await page.goto(`${EVENTS}/ticket/${ticket?.id}`);
    await expect(page.getByRole('button', { name: 'Ticket Canceled' })).toBeDisabled();
    await expect(page.getByRole('button', { name: 'More' })).toBeHidden();
  });
});

test('a guest comes by a link, signs in from "Join", and has the ticket', async ({ page, data }) => {
  const event = findEvent(data, 'Open Doors');
  await page.goto(`${EVENTS}/${event.id}`);
  await expect(page.getByText('Elif Yılmaz')).toBeVisible();
  await expect(page.getByText('Hugo Martin')).toHaveCount(0);
  await tapButton(page, 'Join');
  await typeEmailAndCode(page, data, 'ben@example.com');
  await tapButton(page, 'Join for free');
  await tapButton(page, 'Done');
  await tapButton(page, 'View Ticket');
  await expect(page.getByText('Cancel Ticket')).toBeVisible();
  expect(findTicket(data, event.id, 'user-ben')).toBeDefined();

  await tapButton(page, 'Cancel Ticket');
  await tapButton(page, 'OK');
  await expect(page.getByRole('button', { name: 'Join', exact: true })).toBeEnabled();
});

test('who comes too late reads why, whether somebody has the last place or the event is off', async ({
  page,
  data,
  signIn,
}) => {
  const event = findEvent(data, 'Open Doors');
  Object.assign(event, { hasLimitedAttendees: true, maxAttendees: 3 });
  await signIn('ben@example.com');
  await page.goto(EVENTS);
  await page.getByText('Open Doors').tap();
  await tapButton(page, 'Join');
  await expect(page.getByRole('button', { name: 'Join for free' })).toBeEnabled();

  const createDate = new Date().toISOString();
  const faster = { id: 'faster', userRef: 'user-felix', role: 'attendee', createDate } as const;
  data.eventUsers.push({ ...faster, eventRef: event.id, organizationRef: event.organizationRef });
  await tapButton(page, 'Join for free');
  await tapButton(page, 'OK');
  await expect(page.getByRole('button', { name: 'Sold Out' }).last()).toBeDisabled();
  await page.getByRole('link', { name: 'Go Back', exact: true }).last().tap();
  await expect(page.getByRole('button', { name: 'Sold Out' })).toBeDisabled();

  data.eventUsers.pop();
  await page.reload();
  await tapButton(page, 'Join');
  event.cancelDate = createDate;
  await tapButton(page, 'Join for free');
  await tapButton(page, 'OK');
  await expect(page.getByText('Event is canceled.').last()).toBeVisible();
  await expect(page.getByRole('button', { name: 'Event Canceled' }).last()).toBeDisabled();
});

for (const [name, text] of [
  ['Summer Party on the Pier', 'Sold Out'],
  ['Winter Swim', 'Event Canceled'],
  ['Members’ Assembly', 'Log In'],
] as const)
  test(`"${name}" says "${text}" to a guest`, async ({ page, data }) => {
    await page.goto(`${EVENTS}/${findEvent(data, name).id}`);
    await expect(page.getByRole('button', { name: text })).toBeVisible();
  });

test('whoever has a ticket for an event that is called off reads so everywhere, and gets the money back', async ({
  page,
  data,
  signIn,
}) => {
  const { id: eventId } = findEvent(data, 'Winter Swim');
  const ticket = findTicket(data, eventId, 'user-liam');
  await signIn('liam@example.com');
  await page.goto('/suite/account/event_passes');
  await page.getByRole('button', { name: /Winter Swim.*Canceled/ }).tap();
  await expect(page.getByText('Event is canceled.')).toBeVisible();
  await tapButton(page, 'Cancel Ticket');
  await expect(page.getByText('You may be eligible for a refund.')).toBeVisible();
  await tapButton(page, 'Cancel');
  // The mail about it leads here.
  await page.goto(`${EVENTS}/ticket/${ticket?.id}`);
  await expect(page.getByText('Event is canceled.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Cancel Ticket' })).toBeVisible();

  await signIn('anna@example.com');
  await page.goto(`${EVENTS}/ticket/${ticket?.id}`);
  await expect(page.getByRole('button', { name: 'Event Canceled' })).toBeDisabled();
});

test('whoever calls an event off, or deletes it, reads what becomes of its tickets, and sees it', async ({
  page,
  data,
  signIn,
}) => {
  const { id: eventId } = data.events.find(({ title }) => title.startsWith('Repair Café')) as Event;
  await signIn('ben@example.com');
  await page.goto(`${EVENTS}/${eventId}`);
  await tapButton(page, 'Join');
  await page.getByText('PayPal').tap();
  const opening = page.waitForEvent('popup');
  await tapButton(page, 'Join for €5.00');
  await (await opening).close();
  await expect(page.getByRole('button', { name: 'Complete Payment' })).toBeVisible();

  await signIn('anna@example.com');
  await page.goto(`${EVENTS}/${eventId}`);
  await expect(page.getByText('Attendees (5)')).toBeVisible();
  await tapMenu(page, 'Cancel');
  await expect(page.getByText(/may be eligible for a refund once their tickets are canceled/)).toBeVisible();
  await tapButton(page, 'OK');
  // Who has yet to pay doesn't come.
  await expect(page.getByText('Attendees (4)')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Ben Carter' })).toHaveCount(0);

  await tapMenu(page, 'Delete');
  await expect(page.getByText(/All tickets will be canceled. Attendees who paid/)).toBeVisible();
  await tapButton(page, 'OK');
  const listRefunds = () => data.transactionsMoney.filter(({ money }) => money.amount === -5);
  await expect.poll(listRefunds).toHaveLength(4);
});
