import { defineMessages } from 'react-intl';
import type { Order } from '@/data/records/order';
import type { PaginatedListDefinition } from '@/ui/pages/PageBodyPaginatedList';
import { fetchProductOrdersGet, type OrderFilters } from '../api/fetchProductOrdersGet';
import { ListButtonOrder } from './ListButtonOrder';

export const orderHistory: PaginatedListDefinition<Order, OrderFilters> = {
  fetchPage: fetchProductOrdersGet,
  renderRow: (order) => <ListButtonOrder order={order} />,
  ...defineMessages({
    emptyText: { defaultMessage: 'No Orders' },
    failedText: { defaultMessage: "Couldn't show orders. Check the internet and try again." },
  }),
};
