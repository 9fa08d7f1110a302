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

test.each<[Desk, { creditsEnabled?: boolean; isStranger?: boolean }, string | undefined, string | undefined]>([
  [createDesk(2, 10), {}, '2 ☆ • $10.00', 'The booking price is $10.00 or 2 ☆ per seat per day.'],
  [createDesk(2, 10), { isStranger: true }, '$10.00', 'The booking price is $10.00 per seat per day.'],
  [createDesk(2, 10), { creditsEnabled: false }, '$10.00', 'The booking price is $10.00 per seat per day.'],
  [createDesk(2), {}, '2 ☆', 'The booking price is 2 ☆ per seat per day.'],
  [createDesk(2, 0), {}, undefined, 'The booking price is $0.00 or 2 ☆ per seat per day.'],
  [createDesk(0, 10), {}, undefined, 'The booking price is $10.00 or 0 ☆ per seat per day.'],
  [createDesk(0, 10), { creditsEnabled: false }, '$10.00', 'The booking price is $10.00 per seat per day.'],
  [createDesk(2, 10, 'office'), {}, undefined, 'The booking price is $10.00 or 2 ☆ per seat per day.'],
  [createDesk(), {}, undefined, undefined],
])(
  'formats the price of a desk as a label and as a sentence (%#)',
  (desk, { creditsEnabled = true, isStranger = false }, label, sentence) => {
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
  [createDesk(2, 10), true],
  [createDesk(2, 0), false],
  [createDesk(), false],
])('mentions prices and refunds only for desks that have to be paid (%#)', (desk, isPaid) => {
  const organization = { creditsEnabled: true, currencyCode: 'USD' } as Organization;
  const overview = getDeskDetailsOverview({ desk, intl, membership: { roleType: 'MEMBER_ROLE_TYPE' }, organization });
  expect([overview.includes('price'), overview.includes('refunded')]).toEqual([isPaid, isPaid]);
});
