import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_WIDGET_ITEMS_GET_SUCCESS } from '@/data/store/actions/widgets';

/** What comes up for the signed-in user, and what they have to see to. */
export const fetchWidgetsGet = createApiThunk({
  request: () => get('/widgets/v1.0'),
  success: FETCH_WIDGET_ITEMS_GET_SUCCESS,
});
