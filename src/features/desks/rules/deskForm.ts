import { getDoorAccessFormValues, getDoorAccessGroups } from '@/data/access/doorAccess';
import { isSeatsValid, isStringFilled } from '@/data/forms/validation';
import { DESK_TYPE_HOT_DESK, DESK_TYPE_OFFICE, type Desk, type DeskType } from '@/data/records/desk';
import type { Organization } from '@/data/records/organization';
import { VISIBILITY_TYPE_PUBLIC } from '@/data/records/visibility';
import { parseNumberFromString } from '@/data/texts/numbers';
import { getNumberText, getPriceChecks, getPricesToSave, getPriceValues } from '@/features/payments/rules/priceFields';

/** The desk with its prices named as in the form. */
const withFormPriceNames = (desk?: Desk) =>
  desk && { ...desk, priceCredits: desk.creditsPrice, priceMoney: desk.moneyPrice };

/** What the fields hold at first: the desk's settings, or those that are proposed for a new one. */
export function getDeskValues(organization: Organization, desk?: Desk) {
  return {
    type: desk?.type ?? DESK_TYPE_HOT_DESK,
    title: desk?.title ?? '',
    description: desk?.description ?? '',
    seats: desk ? getNumberText(desk.seats) : '1',
    ...getPriceValues(withFormPriceNames(desk), organization),
    isDayPassesEnabled: Boolean(desk ? desk.isDayPassesEnabled : organization.dayPassesEnabled),
    visibilityType: desk?.visibilityType ?? VISIBILITY_TYPE_PUBLIC,
    ...getDoorAccessFormValues(desk),
  };
}

export type DeskValues = ReturnType<typeof getDeskValues>;

/** In the order in which the focus looks for a field that is not valid. */
export const getDeskChecks = (organization: Organization) => ({
  title: isStringFilled,
  seats: isSeatsValid,
  ...getPriceChecks(organization),
});

/** Offices are let, not sold by the day. */
export const getValuesForType = (type: DeskType, { priceCredits, priceMoney }: DeskValues): Partial<DeskValues> => ({
  type,
  // What was wrong with the prices is forgotten.
  priceCredits,
  priceMoney,
  ...(type === DESK_TYPE_OFFICE && { isCreditsEnabled: false, isMoneyEnabled: false }),
});

/** For what a desk is let by the day, which offices are not. Only hot desks take day passes. */
export const getPriceSwitches = ({ isDayPassesEnabled, type, ...desk }: Partial<Desk>) => ({
  ...desk,
  isForSale: type !== DESK_TYPE_OFFICE,
  isDayPassesEnabled: isDayPassesEnabled && type === DESK_TYPE_HOT_DESK,
});

/** The desk as it is saved. */
export function getDeskToSave(
  values: DeskValues,
  photoKey: string | null | undefined,
  { organization, desk }: { organization: Organization; desk?: Desk },
): Partial<Desk> {
  const { description, isDayPassesEnabled, seats, title, type, visibilityType } = values;
  const { priceCredits, priceMoney, ...switches } = getPricesToSave(values, withFormPriceNames(desk));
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
