import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_WIDGET_ITEMS_GET_SUCCESS } from '@/data/store/actions/widgets';

/** Fetches the signed-in user's upcoming bookings, tickets and visits, and tasks such as unpaid invoices. */
export const fetchWidgetsGet = createApiThunk({
  request: () => get('/widgets/v1.0'),
  success: FETCH_WIDGET_ITEMS_GET_SUCCESS,
});
