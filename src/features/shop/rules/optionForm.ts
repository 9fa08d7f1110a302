import { isStringFilled, isTaxRateValid } from '@/data/forms/validation';
import type { Organization } from '@/data/records/organization';
import type { ProductOption } from '@/data/records/product';
import { parseNumberFromString } from '@/data/texts/numbers';
import { getNumberText, getPriceChecks, getPricesToSave, getPriceValues } from '@/features/payments/rules/priceFields';
import { createTimeBasedId } from '@/platform/randomId';

/** What the fields hold at first: the option's, or what is proposed for a new one. */
export const getOptionValues = (organization: Organization, option?: ProductOption) => ({
  title: option?.title ?? '',
  description: option?.description ?? '',
  isAvailable: option?.isAvailable ?? true,
  ...getPriceValues(option, organization),
  customTaxEnabled: option?.customTaxEnabled ?? false,
  customTaxRate: getNumberText(option ? option.customTaxRate : organization.taxRate),
});

export type OptionValues = ReturnType<typeof getOptionValues>;

/** What isn't shown isn't judged. */
export const getOptionChecks = (organization: Organization) => ({
  title: isStringFilled,
  ...getPriceChecks(organization),
  customTaxRate: (rate: string, { customTaxEnabled, isMoneyEnabled }: OptionValues) =>
    !organization.taxEnabled || !isMoneyEnabled || !customTaxEnabled || isTaxRateValid(rate),
});

/** The option as its product takes it. The server gives a new one an id of its own. */
export const getOptionToSave = (values: OptionValues, option?: ProductOption): ProductOption => ({
  id: createTimeBasedId(),
  ...option,
  ...values,
  ...getPricesToSave(values),
  // One that was spoiled before its field was hidden would have the product refused.
  customTaxRate: isTaxRateValid(values.customTaxRate) ? parseNumberFromString(values.customTaxRate) : undefined,
});

/** What a new product starts with. */
export const createFirstOption = (organization: Organization, title: string) =>
  getOptionToSave({ ...getOptionValues(organization), title, customTaxRate: '0' });
