import { createSelector } from 'reselect';
import { compareDates } from '@/data/comparison/sorting';
import type { CreditOption } from '@/data/records/creditOption';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { createOrganizationSelector } from './createOrganizationSelector';

/** Sorts by the number of credits, then by price, and then by date, the newest first. */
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

/** Returns the credit packages that a location sells. */
export const useSelectorCreditOptionsByOrganizationId = (organizationId: string) =>
  useAppSelector((state) => selectCreditOptions(state, organizationId));
