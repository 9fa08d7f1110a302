import { getTextWithMentionsByUserId, slugify } from './mentions';

test.each([
  ['Night Shift & Co.', 'night-shift-and-co'],
  ['R&D Team', 'randd-team'],
  [' - Front Desk - ', 'front-desk'],
  ['Zoë Müller', 'zoe-muller'],
  ['?!', ''],
])('converts the name %j to the mention %j', (name, slug) => {
  expect(slugify(name)).toBe(slug);
});

const mentions = [
  { id: 'u1', slug: 'front' },
  { id: 'u2', slug: 'front-desk' },
];

test.each([
  ['@front-desk and @front', '@u2 and @u1'],
  ['Write to anna@frontier.com, @front.', 'Write to anna@frontier.com, @u1.'],
  ['@frontier @someone', '@frontier @someone'],
])('sends the text %j as %j, with user ids as mentions', (text, sent) => {
  expect(getTextWithMentionsByUserId({ mentions, text })).toBe(sent);
});
