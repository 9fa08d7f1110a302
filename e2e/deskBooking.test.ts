/*
 * Browser tests of booking a desk, from choosing a seat to paying, moving and cancelling. A
 * typical test signs in, opens the list of desks for one day by its address, taps through the
 * pages, and then compares the screen with the records in `data`. Tests also write to `data`
 * directly, to stage bookings by others or longer lists, and such changes have to happen before
 * the page loads or refetches. Dates in addresses and records come from the same helper, so both
 * follow the clock of the location. Where a request is meant to fail, its pattern is added to
 * `expectedErrors` beforehand.
 */
import { moveClock } from '../scripts/testClock';
import type { Data } from '../server/data/data';
import { createLocalDateGetter } from '../server/data/sampleDates';
import { dropResponse, expect, setVisibility, tapButton, test } from './journey';

/** Returns a time at Harbor Pier. Example: `at(2, 12)` is noon in two days. */
const at = createLocalDateGetter('Europe/Berlin');

/** Number of days from today to one without bookings in the sample data. */
const FREE_DAY = 12;

/**
 * Noon in Berlin falls on the same calendar date in UTC, while midnight there is still the
 * previous date in UTC. Starting from noon keeps the first ten characters on the intended day in
 * both zones.
 */
const getDate = (day: number) => at(day, 12).slice(0, 10);
/**
 * The address already has a query, so callers append more parameters with `&`, as in `&seats=2`.
 */
const getDesks = (day = FREE_DAY) => `/suite/organizations/harbor-pier/desks?date=${getDate(day)}`;

/**
 * Looks the record up anew on each call, so a later call sees the current balances. The result is
 * undefined without a match, which callers handle with `?? {}` or `?.`.
 */
const findMembership = ({ memberships }: Data) =>
  memberships.find(({ userRef, organizationRef }) => userRef === 'user-ben' && organizationRef === 'harbor-pier');

test('a member books desks for free, with credits and with day passes, moves a booking and gets a refund', {
  tag: '@plain',
}, async ({ page, data, signIn }) => {
  // Copies the balances as numbers before the first booking, as the baseline for the checks after
  // booking and after the refund.
  const { creditsBalance, dayPassesBalance = 0 } = findMembership(data) ?? {};
  await signIn('ben@example.com');
  // Two seats per booking explain the values of `left`: Window Row goes from 6 to 4, and Quayside
  // Tables from 12 to 10 and then to 8. The cases therefore depend on their order.
  await page.goto(`${getDesks()}&seats=2`);
  for (const { desk, left, method, pay } of [
    { desk: 'Window Row', left: '4 / 6 available', pay: 'Book for free' },
    { desk: 'Quayside Tables', left: '10 / 12 available', method: '24 ☆ • Old Town Studios', pay: 'Book for 4 ☆' },
    { desk: 'Quayside Tables', left: '8 / 12 available', method: 'Personal Day Passes', pay: 'Book for 2 day passes' },
  ])
    await test.step(pay, async () => {
      // The digit after the name is the start of the availability, such as `6 / 6`, so the tap
      // waits until that has loaded.
      await tapButton(page, new RegExp(`^${desk} \\d`));
      await tapButton(page, 'Book');
      await expect(page.getByText(`Harbor Pier, ${desk}`)).toBeVisible();
      // The free desk has no `method`, because there is nothing to pay with.
      if (method) await page.getByText(method).first().tap();
      await tapButton(page, pay);
      await expect(page.getByText('Booking is made successfully.')).toBeVisible();
      await tapButton(page, 'Done');
      // Going back to the list shows the new availability and also puts the page where the next
      // case starts.
      await page.getByRole('link', { name: 'Desks, back' }).tap();
      await expect(page.getByText(left)).toBeVisible();
    });
  // The booking was paid with the credits of another location.
  expect(findMembership(data)).toMatchObject({ creditsBalance, dayPassesBalance: dayPassesBalance - 2 });

  // Keeps a reference to the record from the last case, the one paid with day passes. The
  // following steps read this same object, so they rely on the server changing it in place.
  const booking = data.deskBookings.at(-1);
  await test.step('the member moves the last booking to the next day', async () => {
    await tapButton(page, 'Bookings');
    // Both bookings at Quayside Tables have this name. The last one is taken, and the day passes
    // on its page confirm that it is the right one.
    await page.getByRole('button', { name: '2 seats Quayside Tables Ben Carter' }).last().tap();
    await expect(page.getByText('2 day passes')).toBeVisible();
    await tapButton(page, 'Edit');
    await tapButton(page, /^Date/);
    // Moves the selection in the calendar by one day, from day 12 to day 13.
    await page.keyboard.press('ArrowRight');
    await tapButton(page, 'OK');
    await page.getByLabel('Memo').fill('By the window');
    await tapButton(page, 'Save');
    // Polls because the tap on the button doesn't wait for the server. A booking of one day ends
    // where the next day starts, so day 13 ends at `at(14)`.
    await expect
      .poll(() => booking)
      .toMatchObject({ startDate: at(FREE_DAY + 1), endDate: at(FREE_DAY + 2), memo: 'By the window' });
    await expect(page.getByText('By the window')).toBeVisible();
  });

  await test.step('the member cancels the booking and gets the day passes back', async () => {
    await tapButton(page, 'More');
    await page.getByRole('menuitem', { name: 'Cancel' }).tap();
    await tapButton(page, 'OK');
    // An assertion on a single element fails if several match. It passes only when one of the two
    // bookings with this name is left, the one paid with credits.
    await expect(page.getByRole('button', { name: '2 seats Quayside Tables Ben Carter' })).toBeVisible();
    // Cancelling keeps the record and marks it with a date, and the two day passes return to the
    // balance from before the test.
    expect(booking?.deleteDate).toBeDefined();
    expect(findMembership(data)?.dayPassesBalance).toBe(dayPassesBalance);
  });
});

// Creates one test per outcome. Desk 21 has a single seat, so a paid booking fills it, and a
// declined payment gives it back.
for (const { end, text, left } of [
  { end: 'Pay', text: 'Booking is made successfully.', left: 'Fully booked' },
  {
    end: 'Make the Payment Fail',
    text: 'The payment was declined. Try a different payment method.',
    left: '1 / 1 available',
  },
])
  test(`a member taps "${end}" on the payment page, and the desk is shown as "${left}"`, async ({
    page,
    signIn,
    expectedErrors,
  }) => {
    // The server deletes unpaid bookings, so refetching one returns 404.
    if (left !== 'Fully booked') expectedErrors.push(/status of 404 .*desk_bookings/);
    await signIn('ben@example.com');
    await page.goto(getDesks());
    await tapButton(page, /^Desk 21 \d/);
    await tapButton(page, 'Book');
    // Credits are preselected for this desk, and the button would otherwise read "Book for 3 ☆".
    await page.getByText('New Payment Method').tap();
    // Starts to listen before the tap, since the popup could open before a later listener is in
    // place. Awaiting it here would block the tap that opens it.
    const opening = page.waitForEvent('popup');
    await tapButton(page, 'Book for €22.00');
    // Names match by substring and ignore case by default, so "Pay" would also find "Make the
    // Payment Fail". `exact` prevents that.
    await (await opening).getByRole('link', { name: end, exact: true }).tap();
    await expect(page.getByText(text)).toBeVisible();
    await page.getByRole('link', { name: 'Go back' }).last().tap();
    await page.getByRole('link', { name: 'Desks, back' }).tap();
    await expect(page.getByRole('button', { name: `Desk 21 ${left}` })).toBeVisible();
  });

test('a member who has closed the payment page can still pay for the last seat', async ({ page, data, signIn }) => {
  await signIn('ben@example.com');
  await page.goto(getDesks());
  await tapButton(page, /^Desk 21 \d/);
  await tapButton(page, 'Book');
  await page.getByText('New Payment Method').tap();
  const opening = page.waitForEvent('popup');
  await tapButton(page, 'Book for €22.00');
  // Closing the popup without a choice leaves the booking unpaid, but it still holds the seat.
  await (await opening).close();
  await expect(page.getByRole('button', { name: 'Complete Payment' })).toBeVisible();
  // Loads the page anew, so the unpaid booking has to come from the server and not from the state
  // of the page.
  await page.goto(getDesks());
  // Unlike the first tap, this pattern asks for no digit after the name, because the seat may no
  // longer be shown as a number.
  await tapButton(page, /^Desk 21 /);
  await expect(page.getByRole('button', { name: 'Complete Payment' })).toBeVisible();
  // This also passes while the text doesn't exist yet, so it has to follow the check that waits
  // for the button.
  await expect(page.getByText('Fully booked.')).toBeHidden();
  const reopening = page.waitForEvent('popup');
  await tapButton(page, 'Complete Payment');
  await (await reopening).getByRole('link', { name: 'Pay', exact: true }).tap();
  await expect(page.getByText('Fully booked.')).toBeVisible();
  // The record is read only after the page shows the desk as full, when the payment has been
  // processed.
  expect(data.deskBookings.at(-1)).toMatchObject({ transaction: { money: { status: 'APPROVED' } } });
});

test('an administrator books a desk for a member at a custom price', async ({ page, data, signIn }) => {
  await signIn('anna@example.com');
  await page.goto(getDesks());
  await tapButton(page, /^Quayside Tables \d/);
  await tapButton(page, 'Book');
  await tapButton(page, /^Booker/);
  await page.getByRole('radio', { name: /^Ben Carter/ }).tap();
  await page.getByText('External').tap();
  // The price is typed with a decimal comma. It appears as €12.50 on the button and is stored as
  // the number 12.5.
  await page.getByLabel(/^Price/).fill('12,5');
  await tapButton(page, 'Book for €12.50');
  await expect(page.getByText('Good job!')).toBeVisible();
  // The booking belongs to the member, while the administrator is recorded as its creator.
  expect(data.deskBookings.at(-1)).toMatchObject({
    userRefOwner: 'user-ben',
    userCreator: { id: 'user-anna' },
    transaction: { money: { amount: 12.5 } },
  });
});

test('a member sees an error if another one has booked the last seat in the meantime', async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  await signIn('ben@example.com');
  await page.goto(getDesks());
  await tapButton(page, /^Desk 21 \d/);
  await tapButton(page, 'Book');
  // Waits until the page considers the seat free. If the other booking were added earlier, the
  // page could already show the desk as full, and the server would never have to refuse.
  await expect(page.getByRole('button', { name: 'Book for 3 ☆' })).toBeEnabled();

  expectedErrors.push(/status of 400 .*\/desk_bookings/);
  const [startDate, endDate] = [at(FREE_DAY), at(FREE_DAY + 1)];
  // `desk-3` is Desk 21, so one seat is enough to fill it.
  const ofGrace = { organizationRef: 'harbor-pier', deskRef: 'desk-3', userRefOwner: 'user-grace', seats: 1 };
  // Goes straight into the data of the server, so the open page doesn't learn of it before it
  // sends its own booking.
  data.deskBookings.push({ ...ofGrace, id: 'faster', startDate, endDate });
  await tapButton(page, 'Book for 3 ☆');
  await expect(page.getByRole('dialog').getByText('Another booking already exists at the same time.')).toBeVisible();
  await tapButton(page, 'OK');
  await page.getByRole('link', { name: 'Go back' }).last().tap();
  await expect(page.getByText('Fully booked.')).toBeVisible();
  // Without `exact`, the name would match other buttons that contain "Book".
  await expect(page.getByRole('button', { name: 'Book', exact: true })).toBeDisabled();
});

test('a member sees new desk bookings when the app returns from the background', async ({ page, data, signIn }) => {
  await signIn('ben@example.com');
  await page.goto(getDesks());
  // Makes sure that the free seat was loaded before the app goes to the background. Otherwise the
  // later check could pass on the first load.
  await expect(page.getByRole('button', { name: /^Desk 21 1 \/ 1/ })).toBeVisible();

  await setVisibility(page, 'hidden');
  const [startDate, endDate] = [at(FREE_DAY), at(FREE_DAY + 1)];
  const ofGrace = { organizationRef: 'harbor-pier', deskRef: 'desk-3', userRefOwner: 'user-grace', seats: 1 };
  data.deskBookings.push({ ...ofGrace, id: 'meanwhile', startDate, endDate });
  // Moves the clock of the page ahead by 3,600,000 ms, one hour, while it is hidden. Playwright
  // sends the source of the function to the browser, so `moveClock` can't use variables from
  // outside its body.
  await page.evaluate(moveClock, 60 * 60_000);
  await setVisibility(page, 'visible');
  await expect(page.getByRole('button', { name: /^Desk 21 Fully booked/ })).toBeVisible();
});

test('a member who searched for more seats than a desk has can book fewer', async ({ page, signIn }) => {
  await signIn('ben@example.com');
  await page.goto(`${getDesks()}&seats=2`);
  await tapButton(page, /^Desk 21 \d/);
  await expect(page.getByText(/1 out of 1 available/)).toBeVisible();
  // Two seats are requested but the desk has one, so booking is blocked until the number is
  // lowered to 1.
  await expect(page.getByRole('button', { name: 'Book', exact: true })).toBeDisabled();
  // The name ends with a minus sign, not with a hyphen.
  await tapButton(page, 'Seats −');
  await tapButton(page, 'Book');
  await expect(page.getByRole('button', { name: 'Book for 3 ☆' })).toBeEnabled();
});

test('a member books a desk once when the response is lost, also with an earlier booking on the same day', {
  tag: '@plain',
}, async ({ page, data, signIn, expectedErrors }) => {
  expectedErrors.push(/ERR_INTERNET_DISCONNECTED/);
  const count = () => data.deskBookings.length;
  // `desk-2` is Window Row, the desk booked below. Ben thus has a booking with the same desk, day
  // and number of seats, which the app mustn't mistake for the new one.
  const ofBen = { organizationRef: 'harbor-pier', deskRef: 'desk-2', userRefOwner: 'user-ben', seats: 1 };
  const earlier = { ...ofBen, id: 'earlier', startDate: at(FREE_DAY), endDate: at(FREE_DAY + 1) };
  data.deskBookings.push(earlier);
  // The server may list these bookings before those of Ben.
  for (let index = 0; index < 9; index += 1)
    data.deskBookings.push({ ...earlier, id: `of-grace-${index}`, deskRef: 'desk-1', userRefOwner: 'user-grace' });
  // Counted after the ten staged bookings were added, so the checks below see only what the page
  // creates.
  const before = count();
  await signIn('ben@example.com');

  // If the bookings of other members can't be loaded, every desk would look free.
  const ofOthers = '**/api/desk_bookings/v1.1?*';
  // The pattern needs further characters after `v1.1`, which limits it to requests with a query.
  // The pattern for creating a booking has none.
  await page.route(ofOthers, (route) => route.abort('internetdisconnected'));
  await page.goto(getDesks());
  await expect(page.getByText("Couldn't check availability.")).toBeVisible();
  // The lookahead rejects a comma after the name, the form that precedes an availability on the
  // floor plan, as in "Window Row, 6 / 6 available".
  await expect(page.getByRole('button', { name: /^Window Row(?!,)/ })).toBeVisible();
  await expect(page.getByText(/ available$/)).toHaveCount(0);
  // The app refetches automatically when the connection is back.
  await page.unroute(ofOthers);

  // Needs a digit after the name, so it waits until the availability has been fetched again.
  await tapButton(page, /^Window Row \d/);
  await tapButton(page, 'Book');
  const bookings = '**/api/desk_bookings/v1.1';

  // The request is aborted before it reaches the server, so the number of bookings stays the same.
  await page.route(bookings, (route) => route.abort('internetdisconnected'));
  await tapButton(page, 'Book for free');
  await tapButton(page, 'OK');
  expect(count()).toBe(before);

  // Playwright asks the handler registered last first, so this one replaces the abort without
  // removing it.
  await page.route(bookings, dropResponse);
  await tapButton(page, 'Book for free');
  await expect(page.getByText('Good job!')).toBeVisible();
  // One more booking, not two: the app may try again after the lost response, but the desk is
  // booked once.
  expect(count()).toBe(before + 1);
});

// Los Angeles is behind Berlin and Auckland is ahead of it, so the date on the phone can differ
// from the date at the location in both directions.
for (const timezoneId of ['America/Los_Angeles', 'Pacific/Auckland'])
  test.describe(`with a phone in the time zone ${timezoneId}`, () => {
    test.use({ timezoneId });

    test('a member books the selected day of the location, also when its clocks change', async ({
      page,
      data,
      signIn,
    }) => {
      // Allows bookings up to a year ahead, because the next change of the clocks can be months
      // away.
      Object.assign(data.organizations[0] ?? {}, { deskBookingPeriod: 'BOOKING_PERIOD_ONE_YEAR' });
      let day = 1;
      // Finds the first day from tomorrow on that doesn't last 24 hours, or 86,400,000 ms. In
      // Berlin that is a day of 23 hours in spring or 25 hours in autumn, so the loop ends within
      // a year.
      while (Date.parse(at(day + 1)) - Date.parse(at(day)) === 86_400_000) day += 1;
      const options = { timeZone: 'UTC', month: 'short', day: 'numeric' } as const;
      // Noon in UTC is also formatted in UTC, so the time zone of the machine that runs the test
      // can't shift the day.
      const dayName = new Date(`${getDate(day)}T12:00Z`).toLocaleDateString('en-US', options);
      // Allows a year after the day but nothing else, so a range that names two days doesn't
      // match.
      const inDays = new RegExp(`^${dayName}(, \\d+)?$`);

      await signIn('ben@example.com');
      await page.goto(getDesks(day));
      await expect(page.getByRole('button', { name: dayName })).toBeVisible();
      await tapButton(page, /^Window Row \d/);
      await tapButton(page, 'Book');
      await expect(page.getByText(inDays).last()).toBeVisible();
      await tapButton(page, 'Book for free');
      await expect(page.getByText('Good job!')).toBeVisible();
      const booking = data.deskBookings.at(-1);
      // The end is the start of the next day, 23 or 25 hours later. Adding a fixed 24 hours would
      // miss it.
      expect(booking).toMatchObject({ startDate: at(day), endDate: at(day + 1) });
      await page.goto(`/suite/organizations/harbor-pier/desks/booking/${booking?.id}`);
      await expect(page.getByText(inDays)).toBeVisible();
    });
  });

test('a member changes the day in a list of 300 desks, which keeps its scroll position', async ({
  page,
  data,
  signIn,
}) => {
  const [desk] = data.desks;
  // Adds the numbers 100 to 399, which makes 300 copies of the first desk with their own ids and
  // titles.
  for (let number = 100; number < 400; number += 1)
    if (desk) data.desks.push({ ...desk, id: `desk-${number}`, title: `Seat ${number}` });
  await signIn('ben@example.com');
  await page.goto(getDesks());
  // Puts the mouse over the list, so that the wheel scrolls it.
  await page.getByRole('button', { name: /^Quayside Tables \d/ }).hover();
  const inView = page.getByRole('button', { name: /^Seat 1[23]\d \d/ }).first();
  // `isVisible` answers at once without waiting, so each round scrolls another 800 pixels until a
  // seat from 120 to 139 is rendered.
  while (!(await inView.isVisible())) await page.mouse.wheel(0, 800);
  // Wait until the list has stopped moving.
  await inView.hover();
  const before = await inView.boundingBox();
  await tapButton(page, 'Next');
  await expect(page.getByText('12 / 12 available').first()).toBeVisible();
  // Compares position and size. The locator is resolved again here, so a list that had jumped to
  // the top would give another box or none.
  expect(await inView.boundingBox()).toEqual(before);
  // Fewer than 60 of the 300 added desks are in the document, so the list renders only a part of
  // them.
  expect(await page.getByRole('button', { name: /^Seat \d+ \d/ }).count()).toBeLessThan(60);
});

test('a member finds a free desk on a floor plan', async ({ page, signIn, expectedErrors }) => {
  const desks = '/suite/organizations/harbor-pier/desks';
  await signIn('ben@example.com');
  await page.goto(`${desks}?floorId=harbor-pier-floor-1&seats=3`);
  await page.getByRole('button', { name: 'Window Row, 6 / 6 available' }).tap();
  // The address had no date, so the link leads to today, and the requested three seats are kept.
  await expect(page).toHaveURL(`${desks}/desk-2?date=${getDate(0)}&seats=3`);

  // Yesterday can't be booked, even though the desk has free seats.
  await page.goto(`${desks}?floorId=harbor-pier-floor-1&date=${getDate(-1)}`);
  await expect(page.getByRole('button', { name: 'Window Row, Unavailable' })).toBeVisible();

  expectedErrors.push(/status of 404 .*v2/);
  await page.goto(`${desks}?floorId=cellar`);
  await page.getByRole('button', { name: 'Return' }).tap();
  await expect(page.getByText('Quayside Tables')).toBeVisible();
});

test('a room and an office are available until their tenant moves in, and after the tenant has left', async ({
  page,
  data,
  signIn,
}) => {
  const tenant = data.companies.find(({ id }) => id === 'tidewater')!;
  const [room] = data.rooms;
  const office = data.desks.find(({ type }) => type === 'office')!;
  for (const held of [room!, office]) held.companies = [{ id: tenant.id, title: tenant.title }];
  // The plan runs from day 20 to day 50. The days checked below lie before it (12), within it (30)
  // and after it (55).
  Object.assign(tenant, { planPeriod: 'MONTH', planDateStart: at(20), planDateEnd: at(50) });
  const expectAvailable = async (day: number, isAvailable: boolean) => {
    await page.goto(`/suite/organizations/harbor-pier/rooms?date=${getDate(day)}`);
    // Rooms outside of the viewport render slightly later, all at the same time.
    await expect(page.getByRole('slider', { name: 'Signal Box' })).toBeVisible();
    // A count of 0 also holds on a page that is still empty, so another room has to be visible
    // first. The title of the office has the same role below.
    await expect(page.getByRole('slider', { name: room!.title })).toHaveCount(isAvailable ? 1 : 0);
    await page.goto(`/suite/organizations/harbor-pier/desks/${office.id}?date=${getDate(day)}`);
    await expect(page.getByText(office.title).first()).toBeVisible();
    await expect(page.getByRole('button', { name: 'Contact', exact: true })).toHaveCount(isAvailable ? 1 : 0);
  };

  await signIn('anna@example.com');
  await expectAvailable(12, true);
  await expectAvailable(30, false);
  await expectAvailable(55, true);
});
