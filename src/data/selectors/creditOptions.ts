import { createSelector } from 'reselect';
import { compareDates } from '@/data/comparison/sorting';
import type { CreditOption } from '@/data/records/creditOption';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { createOrganizationSelector } from './createOrganizationSelector';

/** The smallest packages first, of equal ones the cheapest, then the newest. */
export const getSortedCreditOptions = (creditOptions: CreditOption[]): CreditOption[] =>
  [...creditOptions].sort(
    (one, other) =>
      one.amount - other.amount ||
      one.priceDiscounted - other.priceDiscounted ||
      compareDates(other.createDate, one.createDate),
  );

const selectCreditOptions = createSelector(
  [createOrganizationSelector((state: RootState) => state.creditOptionsReducers.creditOptions)],
  getSortedCreditOptions,
);

/** The packages in which a location sells credits. */
export const useSelectorCreditOptionsByOrganizationId = (organizationId: string) =>
  useAppSelector((state) => selectCreditOptions(state, organizationId));
