import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { useSelectorNetworkId } from '@/data/selectors/network';
import { openURLAutoLogin } from '@/features/session/openURLAutoLogin';
import { WidgetItem } from './WidgetItem';
import { WidgetItemFilled } from './WidgetItemFilled';

/** The network's own web address does not lead to its pages yet. */
export function WidgetItemCname() {
  const intl = useIntl();
  const networkId = useSelectorNetworkId();
  const openSettings = () => {
    trackAmplitudeEvent('Widget CNAME Tapped');
    openURLAutoLogin(`/networks/${networkId}`);
  };
  return (
    <WidgetItem onTap={openSettings}>
      <WidgetItemFilled
        level="warning"
        title={intl.formatMessage({ defaultMessage: 'Set up CNAME for web application to work' })}
      />
    </WidgetItem>
  );
}
