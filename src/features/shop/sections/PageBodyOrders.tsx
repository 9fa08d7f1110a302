import { useIntl } from 'react-intl';
import { fetchProductOrdersGet, type OrderFilters } from '@/features/shop/api/fetchProductOrdersGet';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyPagedList } from '@/ui/pages/PageBodyPagedList';
import { ListButtonOrder } from './ListButtonOrder';

interface PageBodyOrdersProps {
  filters: OrderFilters;
  /** For administrators. */
  showBuyerName?: boolean;
}

/** A list of orders, each of which opens. */
export function PageBodyOrders({ filters, showBuyerName }: PageBodyOrdersProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  return (
    <PageBodyPagedList
      fetchPage={fetchProductOrdersGet}
      filters={filters}
      renderRow={(order) => (
        <ListButtonOrder
          order={order}
          showBuyerName={showBuyerName}
          onTap={(tapped) => navigation.navigate('ModalOrganizationProductOrder', tapped)}
        />
      )}
      emptyText={intl.formatMessage({ defaultMessage: 'No Orders' })}
      renderFailure={() => (
        <PageBodyError
          text={intl.formatMessage({ defaultMessage: "Couldn't show orders. Check the internet and try again." })}
        />
      )}
    />
  );
}
