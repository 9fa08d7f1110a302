import { useIntl } from 'react-intl';
import {
  INTEGRATION_CONNECTION_STATUS_CONNECTED,
  INTEGRATION_CONNECTION_STATUS_INCOMPLETE,
  INTEGRATION_SYNC_STATUS_ERROR,
} from '@/data/records/integration';
import { IconWarningUniversal } from '@/ui/images/IconWarningUniversal';
import { ButtonFullAndroid, type ButtonFullProps } from '@/ui/rows/ButtonFullAndroid';
import { IntegrationStatus } from './IntegrationStatus';

interface ButtonFullIntegrationProps extends Pick<ButtonFullProps, 'href' | 'label' | 'renderIconLeft'> {
  connectionStatus: string | undefined;
  syncStatus: string | undefined;
}

/** Links to the settings of a third-party service, and shows its connection status and sync errors. */
export function ButtonFullIntegration({ connectionStatus, syncStatus, ...row }: ButtonFullIntegrationProps) {
  const intl = useIntl();
  const getDescription = () => {
    if (connectionStatus === INTEGRATION_CONNECTION_STATUS_CONNECTED)
      return intl.formatMessage({ defaultMessage: 'Connected' });
    if (connectionStatus === INTEGRATION_CONNECTION_STATUS_INCOMPLETE)
      return intl.formatMessage({ defaultMessage: 'Incomplete' });
    return intl.formatMessage({ defaultMessage: 'Not connected' });
  };
  return (
    <ButtonFullAndroid
      {...row}
      isLabelFitting
      description={getDescription()}
      renderDescription={(text) => <IntegrationStatus status={connectionStatus}>{text}</IntegrationStatus>}
      renderIconCustom={
        syncStatus === INTEGRATION_SYNC_STATUS_ERROR
          ? ({ size }) => (
              <IconWarningUniversal label={intl.formatMessage({ defaultMessage: 'Sync failed' })} size={size} />
            )
          : undefined
      }
    />
  );
}
