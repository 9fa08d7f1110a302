/*
 * Browser tests of events, from creating one to joining, paying, checking in, cancelling and
 * refunding. Tests switch between administrator, member and guest on the same page, and find
 * events and tickets in `data` by title or by user. The ids of these records lead to the pages
 * under test. Payments open in a popup, which a test either completes or closes to leave the
 * payment pending. Refunds are checked on the screen, in the stored transactions, or both.
 */
import type { Data } from '../server/data/data';
import type { Event } from '../src/data/records/event';
import { choosePhoto, expect, tapButton, tapMenuItem, test, typeEmailAndCode } from './journey';

const EVENTS = '/suite/organizations/harbor-pier/events';

/**
 * The cast hides a missing event from the compiler. With a wrong title, the result is undefined
 * and the test fails where it first reads a property.
 */
const findEvent = ({ events }: Data, name: string) => events.find(({ title }) => title === name) as Event;
/**
 * Skips deleted tickets, so undefined after a cancellation means that the user has no valid ticket
 * left.
 */
const findTicket = ({ eventUsers }: Data, eventRef: string, userRef: string) =>
  eventUsers.find((each) => each.eventRef === eventRef && each.userRef === userRef && !each.deleteDate);

test('an administrator creates an event, and a member joins, checks in, cancels the ticket and gets a refund', async ({
  page,
  data,
  signIn,
}) => {
  await signIn('anna@example.com');

  await test.step('the administrator enters times in the time zone of the location, and adds a host', async () => {
    await page.goto(EVENTS);
    await tapButton(page, 'Create Event');
    await choosePhoto(page);
    await page.getByLabel('Name').fill('Harbour Walk');
    await page.getByRole('button', { name: /^Start/ }).tap();
    // Waits for the calendar, since a key pressed earlier would be lost.
    await page.getByRole('table').waitFor();
    // Moves the date by a month, so the event lies in the future. The first "OK" accepts the date,
    // and the second one the time.
    await page.keyboard.press('PageDown');
    await tapButton(page, 'OK');
    await page.locator('input[type=time]').fill('18:30');
    await tapButton(page, 'OK');
    await page.getByLabel('Price, €').fill('12,5');
    await page.getByLabel('Refund Policy').selectOption({ label: '1 day' });
    await tapButton(page, 'Create');

    await expect(page.getByText('Hosts')).toBeVisible();
    const event = findEvent(data, 'Harbour Walk');
    // The credits price was never typed, so 1 is the value that the form supplies.
    expect(event).toMatchObject({ moneyPrice: 12.5, creditsPrice: 1, imageUrl: expect.stringContaining('/') });
    // The test sets only the start. The end follows it by 3,600,000 ms, one hour.
    expect(Date.parse(event.endDate) - Date.parse(event.startDate)).toBe(3_600_000);
    await expect(page.getByText('6:30 PM')).toBeVisible();

    await tapButton(page, 'Add');
    await page.getByRole('checkbox', { name: /Grace Hill/ }).tap();
    await tapButton(page, 'Save');
    await expect(page.getByRole('button', { name: 'Grace Hill' })).toBeVisible();
  });
  // Read between the steps, because the record exists only after the first one and the later ones
  // need its id.
  const { id: eventId } = findEvent(data, 'Harbour Walk');

  await test.step('a member joins, pays on the page of a payment gateway and gets a ticket', async () => {
    await signIn('ben@example.com');
    await page.goto(`${EVENTS}/${eventId}`);
    await tapButton(page, 'Join');
    await page.getByText('PayPal').tap();
    // The listener has to exist before the tap that opens the payment page.
    const opening = page.waitForEvent('popup');
    await tapButton(page, 'Join for €12.50');
    await (await opening).getByRole('link', { name: 'Pay', exact: true }).tap();
    await expect(page.getByText("You've successfully joined the event.")).toBeVisible();
    await tapButton(page, 'Done');
    // Grace Hill is a host and isn't counted here. Once she is moved to the attendees, the number
    // becomes 2.
    await expect(page.getByText('Attendees (1)')).toBeVisible();
    await tapButton(page, 'View Ticket');
    await expect(page.getByText('€12.50')).toBeVisible();
  });
  // Kept while the ticket is valid, because `findTicket` no longer returns it after the
  // cancellation, and the last step still needs its id.
  const ticket = findTicket(data, eventId, 'user-ben');

  await test.step('the administrator moves a host to the attendees', async () => {
    await signIn('anna@example.com');
    await page.goto(`${EVENTS}/${eventId}`);
    await tapButton(page, 'Grace Hill');
    await tapMenuItem(page, 'Move to attendees');
    await expect(page.getByText('Attendees (2)')).toBeVisible();
  });

  await test.step('the administrator is warned that a new location affects attendees and hosts', async () => {
    await tapMenuItem(page, 'Edit');
    await page.getByRole('textbox', { name: 'Location' }).fill('Pier 3');
    // The warning appears while the form is being edited, before anything is saved.
    await expect(page.getByText('This change affects attendees and hosts.')).toBeVisible();
    await tapButton(page, 'Save');
    await expect(page.getByText('Pier 3')).toBeVisible();
  });

  await test.step('the member is checked in', async () => {
    // The administrator is still signed in from the previous steps, and checks the member in on
    // the page of the ticket.
    await page.goto(`${EVENTS}/ticket/${ticket?.id}`);
    await tapButton(page, 'Check In');
    await expect(page.getByRole('button', { name: 'Checked In' })).toBeDisabled();
  });

  await test.step('the administrator cancels the ticket, and the member gets a refund', async () => {
    await tapMenuItem(page, 'Cancel Ticket');
    await expect(page.getByText('The payment may be refunded.')).toBeVisible();
    await tapButton(page, 'OK');
    await expect(page.getByText('€12.50 refund initiated.')).toBeVisible();
    // The page reports the refund first, so the ticket has been deleted by the time the data is
    // read.
    expect(findTicket(data, eventId, 'user-ben')).toBeUndefined();
  });

  await test.step("a cancelled ticket can't be checked in or changed", async () => {
    await page.goto(`${EVENTS}/ticket/${ticket?.id}`);
    await expect(page.getByRole('button', { name: 'Ticket Canceled' })).toBeDisabled();
    // A button that hasn't rendered yet counts as hidden too, so the check above has to wait for
    // the page first.
    await expect(page.getByRole('button', { name: 'More' })).toBeHidden();
  });
});

test('an event moves down in the list when an administrator postpones it', async ({ page, signIn }) => {
  await signIn('anna@example.com');
  await page.goto(EVENTS);
  // Matches both titles and takes the upper one. The locator is resolved on each use, so the same
  // variable shows which event leads before and after the change.
  const upper = page.getByText(/^(Film Club|Open Studio Night)$/).first();
  await expect(upper).toHaveText('Film Club');
  await upper.tap();
  await tapMenuItem(page, 'Edit');
  await page.getByRole('button', { name: /^Start/ }).tap();
  await page.getByRole('table').waitFor();
  // Postpones the event by a month, which puts it after "Open Studio Night". The time is accepted
  // unchanged with the second "OK".
  await page.keyboard.press('PageDown');
  await tapButton(page, 'OK');
  await tapButton(page, 'OK');
  await tapButton(page, 'Save');
  // Waits until the form has closed, as going back earlier could interrupt saving.
  await expect(page.getByRole('button', { name: 'Save' })).toHaveCount(0);
  await page.goBack();
  await expect(upper).toHaveText('Open Studio Night');
});

test('a guest opens an event from a link, signs in, joins the event and cancels the ticket', async ({ page, data }) => {
  const event = findEvent(data, 'Open Doors');
  await page.goto(`${EVENTS}/${event.id}`);
  await expect(page.getByText('Elif Yılmaz')).toBeVisible();
  // Checked after the other name is visible, since a count of 0 would also hold before the page
  // has loaded.
  await expect(page.getByText('Hugo Martin')).toHaveCount(0);
  await tapButton(page, 'Join');
  // The guest signs in during joining and then continues with the same event, without opening it
  // again.
  await typeEmailAndCode(page, data, 'ben@example.com');
  await tapButton(page, 'Join for free');
  await tapButton(page, 'Done');
  await tapButton(page, 'View Ticket');
  await expect(page.getByText('Cancel Ticket')).toBeVisible();
  expect(findTicket(data, event.id, 'user-ben')).toBeDefined();

  await tapButton(page, 'Cancel Ticket');
  await tapButton(page, 'OK');
  // `exact` keeps "Join for free" from matching. The enabled button shows that the user can join
  // again after cancelling.
  await expect(page.getByRole('button', { name: 'Join', exact: true })).toBeEnabled();
});

test('a member reads why joining fails when the event has sold out or been cancelled in the meantime', async ({
  page,
  data,
  signIn,
}) => {
  const event = findEvent(data, 'Open Doors');
  // Leaves room for one more attendee, so the page lets Ben start, and the ticket added below
  // takes the last place.
  Object.assign(event, { hasLimitedAttendees: true, maxAttendees: 3 });
  await signIn('ben@example.com');
  await page.goto(EVENTS);
  await page.getByText('Open Doors').tap();
  await tapButton(page, 'Join');
  // The page has to see a free place before the data changes, otherwise it would show "Sold Out"
  // without an attempt to join.
  await expect(page.getByRole('button', { name: 'Join for free' })).toBeEnabled();

  const createDate = new Date().toISOString();
  const faster = { id: 'faster', userRef: 'user-felix', role: 'attendee', createDate } as const;
  data.eventUsers.push({ ...faster, eventRef: event.id, organizationRef: event.organizationRef });
  await tapButton(page, 'Join for free');
  await tapButton(page, 'OK');
  await expect(page.getByRole('button', { name: 'Sold Out' }).last()).toBeDisabled();
  await page.getByRole('link', { name: 'Go Back', exact: true }).last().tap();
  await expect(page.getByRole('button', { name: 'Sold Out' })).toBeDisabled();

  // Removes the ticket that was just added. This relies on the refused attempt not having stored
  // another one after it.
  data.eventUsers.pop();
  await page.reload();
  await tapButton(page, 'Join');
  // Set after the page for joining was opened, so only the answer of the server can tell the
  // member about it.
  event.cancelDate = createDate;
  await tapButton(page, 'Join for free');
  await tapButton(page, 'OK');
  await expect(page.getByText('Event is canceled.').last()).toBeVisible();
  await expect(page.getByRole('button', { name: 'Event Canceled' }).last()).toBeDisabled();
});

// Creates a test for each reason why a guest can't join directly. Titles are compared exactly,
// including the curly apostrophe in the last one.
for (const [name, text] of [
  ['Summer Party on the Pier', 'Sold Out'],
  ['Winter Swim', 'Event Canceled'],
  ['Members’ Assembly', 'Log In'],
] as const)
  test(`a guest sees the button "${text}" for the event "${name}"`, async ({ page, data }) => {
    await page.goto(`${EVENTS}/${findEvent(data, name).id}`);
    await expect(page.getByRole('button', { name: text })).toBeVisible();
  });

test('an attendee sees that an event was cancelled, cancels the ticket and gets a refund', async ({
  page,
  data,
  signIn,
}) => {
  const { id: eventId } = findEvent(data, 'Winter Swim');
  // Looked up before the cancellation, after which it would no longer be found.
  const ticket = findTicket(data, eventId, 'user-liam');
  const ticketPage = `${EVENTS}/ticket/${ticket?.id}`;
  await signIn('anna@example.com');
  await page.goto(ticketPage);
  await expect(page.getByRole('button', { name: 'Event Canceled' })).toBeDisabled();

  await signIn('liam@example.com');
  await page.goto('/suite/account/event_passes');
  await page.getByRole('button', { name: /Winter Swim.*Canceled/ }).tap();
  await expect(page.getByText('Event is canceled.')).toBeVisible();
  await tapButton(page, 'Cancel Ticket');
  await expect(page.getByText('You may be eligible for a refund.')).toBeVisible();
  // Closes the dialog without cancelling the ticket, so that the same can be done from the other
  // page below.
  await tapButton(page, 'Cancel');
  // The push notification and email about the cancellation link to this page.
  await page.goto(ticketPage);
  await expect(page.getByText('Event is canceled.')).toBeVisible();
  await tapButton(page, 'Cancel Ticket');
  await tapButton(page, 'OK');
  await expect(page.getByText('€4.00 refund initiated.')).toBeVisible();
  expect(findTicket(data, eventId, 'user-liam')).toBeUndefined();
  // A refund is a transaction of its own with a negative amount, here -4 for a ticket of €4.00.
  expect(data.transactionsMoney.at(-1)).toMatchObject({ money: { amount: -4 } });
});

test('an administrator cancels and deletes an event after a warning, and its attendees get refunds', async ({
  page,
  data,
  signIn,
}) => {
  // Matches the beginning only, because the title goes on after these words.
  const { id: eventId } = data.events.find(({ title }) => title.startsWith('Repair Café')) as Event;
  await signIn('ben@example.com');
  await page.goto(`${EVENTS}/${eventId}`);
  await tapButton(page, 'Join');
  await page.getByText('PayPal').tap();
  const opening = page.waitForEvent('popup');
  await tapButton(page, 'Join for €5.00');
  // Closing the popup leaves Ben with a ticket whose payment is pending. It counts among the five
  // attendees until the event is cancelled.
  await (await opening).close();
  await expect(page.getByRole('button', { name: 'Complete Payment' })).toBeVisible();

  await signIn('anna@example.com');
  await page.goto(`${EVENTS}/${eventId}`);
  await expect(page.getByText('Attendees (5)')).toBeVisible();
  await tapMenuItem(page, 'Cancel');
  await expect(page.getByText(/may be eligible for a refund once their tickets are canceled/)).toBeVisible();
  await tapButton(page, 'OK');
  // Cancelling the event deletes tickets with a pending payment.
  await expect(page.getByText('Attendees (4)')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Ben Carter' })).toHaveCount(0);

  await tapMenuItem(page, 'Delete');
  await expect(page.getByText(/All tickets will be canceled. Attendees who paid/)).toBeVisible();
  await tapButton(page, 'OK');
  // The tickets cost €5.00, so each refund has the amount -5.
  const listRefunds = () => data.transactionsMoney.filter(({ money }) => money.amount === -5);
  // Polls because the refunds may arrive after the tap. Four are expected, one for each remaining
  // attendee, and none for Ben, who never paid.
  await expect.poll(listRefunds).toHaveLength(4);
});
