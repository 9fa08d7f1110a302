import { CatalogHistory } from '@/features/catalogs/frames/CatalogHistory';
import { ListButtonOrder } from '../sections/ListButtonOrder';
import { orderHistory } from '../sections/orderHistory';
import { shopCatalog } from '../shopCatalog';

const orderHistoryWithBuyers: typeof orderHistory = {
  ...orderHistory,
  renderRow: (order) => <ListButtonOrder order={order} showBuyerName />,
};

export default function PageOrganizationProductOrders() {
  return <CatalogHistory catalog={shopCatalog} eventName="Shop Orders Opened" history={orderHistoryWithBuyers} />;
}
