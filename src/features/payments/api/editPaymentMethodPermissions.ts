import { createEditThunk, createListItemFetcher } from '@/data/api/createEditThunk';
import type { PayerIds } from '../frames/PayerLoadGate';
import { fetchPaymentMethodsGet, fetchPaymentMethodUpdate } from './paymentMethods';

const fetchPaymentMethod = createListItemFetcher(
  'paymentMethod',
  ({ payer }: { payer: PayerIds }) =>
    () =>
      fetchPaymentMethodsGet(payer),
  ({ paymentMethods }) => paymentMethods,
);

/** Edits which members of a company can pay with one of its cards, and for which purchases. */
export const editPaymentMethodPermissions = createEditThunk(
  'permissions',
  (args: Parameters<typeof fetchPaymentMethod>[0]) => async (dispatch) => {
    const { paymentMethod } = (await dispatch(fetchPaymentMethod(args))).payload;
    return { payload: { permissions: { ...paymentMethod.permissions, paymentMethod } } };
  },
  ({ permissions: { paymentMethod, ...permissions } }) =>
    () =>
      fetchPaymentMethodUpdate({ ...paymentMethod, permissions }),
);
