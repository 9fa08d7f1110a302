import { isStringFilled, isTaxRateValid } from '@/data/forms/validation';
import type { Organization } from '@/data/records/organization';
import type { ProductOption } from '@/data/records/product';
import { getNumberInputText, parseNumberFromString } from '@/data/texts/numbers';
import { getPricesToSave, getPriceValidators, getPriceValues } from '@/features/payments/rules/priceFields';
import { createTimeBasedId } from '@/platform/randomId';

/** Returns the initial form values: those of the option, or the defaults of a new one. */
export const getOptionValues = (organization: Organization, option?: ProductOption) => ({
  title: option?.title ?? '',
  description: option?.description ?? '',
  isAvailable: !option || Boolean(option.isAvailable),
  ...getPriceValues(option, organization),
  customTaxEnabled: option?.customTaxEnabled ?? false,
  customTaxRate: getNumberInputText(option ? option.customTaxRate : organization.taxRate),
});

export type OptionValues = ReturnType<typeof getOptionValues>;

/** Hidden fields are always valid. */
export const getOptionValidators = (organization: Organization) => ({
  title: isStringFilled,
  ...getPriceValidators(organization),
  customTaxRate: (rate: string, { customTaxEnabled, isMoneyEnabled }: OptionValues) =>
    !organization.taxEnabled || !isMoneyEnabled || !customTaxEnabled || isTaxRateValid(rate),
});

/** Returns the option to save with its product. A new one gets its id here, so that a retry doesn't duplicate it. */
export const getOptionToSave = (values: OptionValues, option?: ProductOption): ProductOption => ({
  id: createTimeBasedId(),
  ...option,
  ...values,
  ...getPricesToSave(values),
  // Omit an invalid tax rate of a hidden field. Otherwise, the server would reject the product.
  customTaxRate: isTaxRateValid(values.customTaxRate) ? parseNumberFromString(values.customTaxRate) : undefined,
});

/** Returns the default option of a new product. */
export const createFirstOption = (organization: Organization, title: string) =>
  getOptionToSave({ ...getOptionValues(organization), title, customTaxRate: '0' });
