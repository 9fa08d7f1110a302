import { createIntl } from 'react-intl';
import type { Desk } from '@/data/records/desk';
import type { Organization } from '@/data/records/organization';
import { getDeskDetailsOverview } from './deskOverview';
import { displayDeskPriceLabel, getDeskPriceTextTranslated } from './deskPrices';

const intl = createIntl({ locale: 'en' });

/** Creates a desk. Undefined prices are disabled, but still stored. */
const createDesk = (credits?: number, money?: number, type = 'hotDesk') =>
  ({
    type,
    isCreditsEnabled: credits !== undefined,
    creditsPriceDiscounted: credits ?? 7,
    isMoneyEnabled: money !== undefined,
    moneyPriceDiscounted: money ?? 70,
  }) as Desk;

test.each<[string | undefined, string | undefined, Desk, { creditsEnabled?: boolean; isStranger?: boolean }]>([
  ['2 ☆ • $10.00', 'The booking price is $10.00 or 2 ☆ per seat per day.', createDesk(2, 10), {}],
  ['$10.00', 'The booking price is $10.00 per seat per day.', createDesk(2, 10), { isStranger: true }],
  ['$10.00', 'The booking price is $10.00 per seat per day.', createDesk(2, 10), { creditsEnabled: false }],
  ['2 ☆', 'The booking price is 2 ☆ per seat per day.', createDesk(2), {}],
  [undefined, 'The booking price is $0.00 or 2 ☆ per seat per day.', createDesk(2, 0), {}],
  [undefined, 'The booking price is $10.00 or 0 ☆ per seat per day.', createDesk(0, 10), {}],
  ['$10.00', 'The booking price is $10.00 per seat per day.', createDesk(0, 10), { creditsEnabled: false }],
  [undefined, 'The booking price is $10.00 or 2 ☆ per seat per day.', createDesk(2, 10, 'office'), {}],
  [undefined, undefined, createDesk(), {}],
])(
  'formats the price of a desk as the label "%s" and the sentence "%s"',
  (label, sentence, desk, { creditsEnabled = true, isStranger = false }) => {
    const organization = { creditsEnabled, currencyCode: 'USD' } as Organization;
    const priced = { desk, intl, organization, userHasMembershipInNetwork: !isStranger };
    expect(displayDeskPriceLabel(priced)).toBe(label);
    expect(getDeskPriceTextTranslated(priced)).toBe(sentence);

    const taxed = { ...organization, taxEnabled: true, taxRate: 20 } as Organization;
    const priceWithTax = sentence?.replace(/\$\d+\.00/, '$& (excl. 20% tax)');
    expect(getDeskPriceTextTranslated({ ...priced, organization: taxed })).toBe(priceWithTax);
  },
);

test.each([
  ['2 credits or 10 dollars', createDesk(2, 10), ['price', 'refunded']],
  ['day passes only', { ...createDesk(), isDayPassesEnabled: true }, ['refunded']],
  ['2 credits or 0 dollars', { ...createDesk(2, 0), isDayPassesEnabled: true }, []],
  ['no price', createDesk(), []],
])("mentions prices and refunds only for desks that aren't free: %s", (_, desk, mentioned) => {
  const organization = { creditsEnabled: true, currencyCode: 'USD' } as Organization;
  const overview = getDeskDetailsOverview({ desk, intl, membership: { roleType: 'MEMBER_ROLE_TYPE' }, organization });
  expect(['price', 'refunded'].filter((word) => overview.includes(word))).toEqual(mentioned);
});
