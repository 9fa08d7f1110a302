import { createIntl } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import type { ProductOption } from '@/data/records/product';
import { createFirstOption, getOptionChecks, getOptionToSave, getOptionValues } from './optionForm';
import { displayProductOptionPriceFullLabel, getProductPricesValue } from './optionPrices';

jest.mock('@/platform/randomId', () => ({ createTimeBasedId: () => 'new' }));

const intl = createIntl({ locale: 'en' });
const withCredits = { creditsEnabled: true, currencyCode: 'EUR', taxEnabled: true, taxRate: 19 } as Organization;
const withoutCredits = { ...withCredits, creditsEnabled: false };

/** Priced in the ways that are given. */
const createOption = (credits?: number, money?: number): ProductOption => ({
  id: `${credits} ${money}`,
  title: 'Option',
  isCreditsEnabled: credits !== undefined,
  creditsPriceDiscounted: credits ?? 0,
  priceCredits: credits ?? 0,
  isMoneyEnabled: money !== undefined,
  moneyPriceDiscounted: money ?? 0,
  priceMoney: money ?? 0,
});

test.each<[string, ProductOption[], Organization, boolean, string | undefined]>([
  ['both prices', [createOption(3, 12.5)], withCredits, true, '3 ☆ • €12.50'],
  ['money alone to people without credits', [createOption(3, 12.5)], withCredits, false, '€12.50'],
  ['money alone where there are no credits', [createOption(3, 12.5)], withoutCredits, true, '€12.50'],
  [
    'the lowest of several options',
    [createOption(3, 12), createOption(undefined, 5), createOption(8)],
    withCredits,
    true,
    '3 ☆ • €5.00',
  ],
  ['that one option is free', [createOption(3, 12), createOption(4, 0)], withCredits, true, 'Free'],
  ['that an option without a price is free', [createOption()], withCredits, true, 'Free'],
  ['that a product without options is free', [], withCredits, true, 'Free'],
  ['nothing of credits to people who have none', [createOption(2)], withCredits, false, undefined],
  ['nothing of what costs credits only where there are none', [createOption(2)], withoutCredits, true, undefined],
  ['no credits that cost nothing where there are none', [createOption(0, 12)], withoutCredits, true, '€12.00'],
])('a tile shows %s', (_, productOptions, organization, userHasMembershipInNetwork, text) => {
  expect(getProductPricesValue({ intl, organization, productOptions, userHasMembershipInNetwork })).toBe(text);
});

test('administrators see what is asked for before any discount', () => {
  const option = { ...createOption(3, 12), creditsPriceDiscounted: 2, moneyPriceDiscounted: 10 };
  expect(displayProductOptionPriceFullLabel({ intl, option, organization: withCredits })).toBe('3 ☆ • €12.00');
  expect(displayProductOptionPriceFullLabel({ intl, option, organization: withoutCredits })).toBe('€12.00');
  const forCredits = createOption(3);
  expect(displayProductOptionPriceFullLabel({ intl, option: forCredits, organization: withoutCredits })).toBe('3 ☆');
});

test('a new option costs no credits where there are none, whatever is switched on there later', () => {
  expect(createFirstOption(withCredits, 'One')).toMatchObject({
    isCreditsEnabled: true,
    priceCredits: 1,
    priceMoney: 10,
  });
  expect(createFirstOption(withoutCredits, 'One')).toMatchObject({ isCreditsEnabled: false, priceCredits: 0 });
});

test('only the fields that are shown can keep an option from being saved', () => {
  const values = { ...getOptionValues(withCredits, createOption(0, 5)), customTaxEnabled: true, customTaxRate: '-1' };
  const judge = (organization: Organization) => {
    const checks = getOptionChecks(organization);
    return [checks.priceCredits(values.priceCredits, values), checks.customTaxRate(values.customTaxRate, values)];
  };
  expect(judge(withCredits)).toEqual([false, false]);
  expect(judge({ ...withoutCredits, taxEnabled: false })).toEqual([true, true]);
});

test('a changed option keeps what the form does not show', () => {
  const option = { ...createOption(3, 12), createDate: '2026-01-02' };
  const values = { ...getOptionValues(withCredits, option), isMoneyEnabled: false, priceCredits: '2.5' };
  expect(getOptionToSave(values, option)).toMatchObject({
    id: option.id,
    createDate: option.createDate,
    priceCredits: 2.5,
    priceMoney: 0,
  });
  expect(getOptionToSave({ ...values, customTaxRate: '-5' }, option).customTaxRate).toBeUndefined();
});
