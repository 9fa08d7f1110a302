import { getInitialVisibility } from '@/data/access/access';
import { getDoorAccessFormValues, getDoorAccessGroups } from '@/data/access/doorAccess';
import { isSeatsValid, isStringFilled } from '@/data/forms/validation';
import { DESK_TYPE_HOT_DESK, DESK_TYPE_OFFICE, type Desk, type DeskType } from '@/data/records/desk';
import type { Organization } from '@/data/records/organization';
import { getNumberInputText, parseNumberFromString } from '@/data/texts/numbers';
import { getPricesToSave, getPriceValidators, getPriceValues } from '@/features/payments/rules/priceFields';

/** Renames the price fields of a desk to those of the form. */
const renamePriceFields = (desk?: Desk) =>
  desk && { ...desk, priceCredits: desk.creditsPrice, priceMoney: desk.moneyPrice };

/** Returns the initial values of the form: the settings of a desk, or the defaults for a new one. */
export function getDeskValues(organization: Organization, desk?: Desk) {
  return {
    type: desk?.type ?? DESK_TYPE_HOT_DESK,
    title: desk?.title ?? '',
    description: desk?.description ?? '',
    seats: desk ? getNumberInputText(desk.seats) : '1',
    ...getPriceValues(renamePriceFields(desk), organization),
    isDayPassesEnabled: Boolean(desk ? desk.isDayPassesEnabled : organization.dayPassesEnabled),
    visibilityType: getInitialVisibility(desk),
    ...getDoorAccessFormValues(desk),
  };
}

export type DeskValues = ReturnType<typeof getDeskValues>;

/** Validation of the fields. The first invalid field is focused, so the order is that of the form. */
export const getDeskValidators = (organization: Organization) => ({
  title: isStringFilled,
  seats: isSeatsValid,
  ...getPriceValidators(organization),
});

/**
 * Returns the form values that change with the type. Offices are rented, not booked per day, so their prices are
 * disabled.
 */
export const getValuesForType = (type: DeskType, { priceCredits, priceMoney }: DeskValues): Partial<DeskValues> => ({
  type,
  // Setting the unchanged prices again resets their validation errors.
  priceCredits,
  priceMoney,
  ...(type === DESK_TYPE_OFFICE && { isCreditsEnabled: false, isMoneyEnabled: false }),
});

/**
 * Returns the fields that decide whether a desk is free. Offices can't be booked per day, and only hot desks accept day
 * passes.
 */
export const getPriceSwitches = ({ isDayPassesEnabled, type, ...desk }: Partial<Desk>) => ({
  ...desk,
  isForSale: type !== DESK_TYPE_OFFICE,
  isDayPassesEnabled: isDayPassesEnabled && type === DESK_TYPE_HOT_DESK,
});

export function getDeskToSave(
  values: DeskValues,
  photoKey: string | null | undefined,
  { organization, desk }: { organization: Organization; desk?: Desk },
): Partial<Desk> {
  const { description, isDayPassesEnabled, seats, title, type, visibilityType } = values;
  const { priceCredits, priceMoney, ...switches } = getPricesToSave(values, renamePriceFields(desk));
  return {
    ...desk,
    organizationRef: organization.id,
    description,
    isDayPassesEnabled,
    seats: parseNumberFromString(seats),
    title,
    type,
    visibilityType,
    ...switches,
    creditsPrice: priceCredits,
    moneyPrice: priceMoney,
    ...getDoorAccessGroups(values, organization),
    imageKey: photoKey,
  };
}
