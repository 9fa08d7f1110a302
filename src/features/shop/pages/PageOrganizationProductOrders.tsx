import { CatalogHistoryPage } from '@/features/catalogs/frames/CatalogHistoryPage';
import { ListButtonOrder } from '../sections/ListButtonOrder';
import { orderHistory } from '../sections/orderHistory';
import { shopCatalog } from '../shopCatalog';

const orderHistoryWithBuyers: typeof orderHistory = {
  ...orderHistory,
  renderRow: (order) => <ListButtonOrder order={order} showBuyerName />,
};

export default function PageOrganizationProductOrders() {
  return <CatalogHistoryPage catalog={shopCatalog} eventName="Shop Orders Opened" history={orderHistoryWithBuyers} />;
}
