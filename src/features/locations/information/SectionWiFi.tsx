import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchIntegrationsIronWifiNetworksSSIDsGet } from '../api/fetchIntegrationsIronWifiNetworksSSIDsGet';
import { ListItemShare } from './ListItemShare';

/** Wi-Fi networks of the location: its own with the password, and those that are managed by IronWiFi. */
export function SectionWiFi() {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const { id: organizationId, iwConnectionStatus, wifiPassword, wifiSSID = '' } = organization;
  const isConnected = iwConnectionStatus === INTEGRATION_CONNECTION_STATUS_CONNECTED;
  const { response = [] } = useLatestResponse(
    fetchIntegrationsIronWifiNetworksSSIDsGet,
    isConnected ? { organizationId } : undefined,
  );

  const hasOwn = !isStringTrimmedEmpty(wifiSSID);
  const further = response.filter((name) => name !== wifiSSID);

  const renderName = (name: string) => (
    <ListItemLabelValue
      key={name}
      iconLeftNameAndroid="signal-wifi-4-bar"
      label={intl.formatMessage({ defaultMessage: 'Network Name' })}
      value={name}
    />
  );

  return (
    <>
      {hasOwn && (
        <SectionGroup header={WIFI_HEADER}>
          {renderName(wifiSSID)}
          {wifiPassword && (
            <ListItemShare
              iconLeftNameAndroid="vpn-key"
              label={intl.formatMessage({ defaultMessage: 'Password' })}
              value={wifiPassword}
              onShareTap={() => trackAmplitudeEvent('Information Wi-Fi Copy', { organizationId })}
            />
          )}
        </SectionGroup>
      )}
      {further.length > 0 && (
        <SectionGroup header={hasOwn ? undefined : WIFI_HEADER}>{further.map(renderName)}</SectionGroup>
      )}
    </>
  );
}

/** The same in all languages. */
const WIFI_HEADER = 'Wi-Fi';
