import { createIntl } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import type { ProductOption } from '@/data/records/product';
import { createFirstOption, getOptionToSave, getOptionValidators, getOptionValues } from './optionForm';
import { displayProductOptionPriceFullLabel, getProductPricesValue } from './optionPrices';

jest.mock('@/platform/randomId', () => ({ createTimeBasedId: () => 'new' }));

const intl = createIntl({ locale: 'en' });
const withCredits = { creditsEnabled: true, currencyCode: 'EUR', taxEnabled: true, taxRate: 19 } as Organization;
const withoutCredits = { ...withCredits, creditsEnabled: false };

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
  ['both prices of an option', [createOption(3, 12.5)], withCredits, true, '3 ☆ • €12.50'],
  ['only the price in money to users without credits', [createOption(3, 12.5)], withCredits, false, '€12.50'],
  [
    'only the price in money if the location does not use credits',
    [createOption(3, 12.5)],
    withoutCredits,
    true,
    '€12.50',
  ],
  [
    'the lowest prices if there are several options',
    [createOption(3, 12), createOption(undefined, 5), createOption(8)],
    withCredits,
    true,
    '3 ☆ • €5.00',
  ],
  ['"Free" if one of the options is free', [createOption(3, 12), createOption(4, 0)], withCredits, true, 'Free'],
  ['"Free" if the option has no price', [createOption()], withCredits, true, 'Free'],
  ['"Free" if there are no options', [], withCredits, true, 'Free'],
  [
    'no price to users without credits if the option only costs credits',
    [createOption(2)],
    withCredits,
    false,
    undefined,
  ],
  [
    'no price if the option only costs credits, and the location does not use them',
    [createOption(2)],
    withoutCredits,
    true,
    undefined,
  ],
  [
    'the price in money if the option costs 0 credits, and the location does not use them',
    [createOption(0, 12)],
    withoutCredits,
    true,
    '€12.00',
  ],
])('the price label of a product shows %s', (_, productOptions, organization, userHasMembershipInNetwork, text) => {
  expect(getProductPricesValue({ intl, organization, productOptions, userHasMembershipInNetwork })).toBe(text);
});

test('shows administrators the prices without discounts', () => {
  const option = { ...createOption(3, 12), creditsPriceDiscounted: 2, moneyPriceDiscounted: 10 };
  expect(displayProductOptionPriceFullLabel({ intl, option, organization: withCredits })).toBe('3 ☆ • €12.00');
  expect(displayProductOptionPriceFullLabel({ intl, option, organization: withoutCredits })).toBe('€12.00');
  const forCredits = createOption(3);
  expect(displayProductOptionPriceFullLabel({ intl, option: forCredits, organization: withoutCredits })).toBe('3 ☆');
});

test('sets no price in credits for a new option if the location does not use credits', () => {
  expect(createFirstOption(withCredits, 'One')).toMatchObject({
    isCreditsEnabled: true,
    priceCredits: 1,
    priceMoney: 10,
  });
  expect(createFirstOption(withoutCredits, 'One')).toMatchObject({ isCreditsEnabled: false, priceCredits: 0 });
});

test('a new option is available, but not an existing one without that field', () => {
  expect(getOptionValues(withCredits).isAvailable).toBe(true);
  expect(getOptionValues(withCredits, { ...createOption(0, 5), isAvailable: undefined }).isAvailable).toBe(false);
});

test('validates only the visible fields of an option', () => {
  const values = { ...getOptionValues(withCredits, createOption(0, 5)), customTaxEnabled: true, customTaxRate: '-1' };
  const validate = (organization: Organization) => {
    const checks = getOptionValidators(organization);
    return [checks.priceCredits(values.priceCredits, values), checks.customTaxRate(values.customTaxRate, values)];
  };
  expect(validate(withCredits)).toEqual([false, false]);
  expect(validate({ ...withoutCredits, taxEnabled: false })).toEqual([true, true]);
});

test('keeps the fields of an option that are not in the form', () => {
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
