import { defineMessages } from 'react-intl';
import type { Order } from '@/data/records/order';
import { fetchProductOrdersGet, type OrderFilters } from '@/features/shop/api/fetchProductOrdersGet';
import type { History } from '@/ui/pages/PageBodyPagedList';
import { ListButtonOrder } from './ListButtonOrder';

export const orderHistory: History<Order, OrderFilters> = {
  fetchPage: fetchProductOrdersGet,
  renderRow: (order) => <ListButtonOrder order={order} />,
  ...defineMessages({
    emptyText: { defaultMessage: 'No Orders' },
    failedText: { defaultMessage: "Couldn't show orders. Check the internet and try again." },
  }),
};
