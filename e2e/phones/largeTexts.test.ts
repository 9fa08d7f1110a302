import { expect, test } from './phoneJourney';

const places = {
  'the label of a field': { page: 'account/security', button: 'Privacy', text: 'Phone Number Visibility' },
  'a payment method': { page: 'organizations/harbor-pier/desks/desk-1', button: 'Book', text: 'Personal Day Passes' },
  'a request to accept an agreement': {
    page: 'organizations',
    button: 'Locations',
    text: 'Accept the new agreement in your Apple developer account to keep the app in the store.',
  },
};

for (const [what, { page, button, text }] of Object.entries(places))
  test(`an administrator with the largest font scale on a small phone can read ${what} in full`, async ({ start }) => {
    const device = { link: `workspace://suite/${page}` };
    const screen = { size: { width: 320, height: 640 }, fontScale: 2 };
    const phone = await start({ email: 'anna@example.com', device, screen });
    await phone.tap(button);
    await phone.find(text);
    expect(phone.views.findTruncatedTexts()).not.toContain(text);
  });
