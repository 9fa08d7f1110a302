import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { useSelectorNetworkId } from '@/data/selectors/network';
import { openURLAutoLogin } from '@/features/session/openURLAutoLogin';
import { WidgetItem } from './WidgetItem';
import { WidgetItemFilled } from './WidgetItemFilled';

/** Warns that the network's own domain doesn't point to the web app yet. */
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
