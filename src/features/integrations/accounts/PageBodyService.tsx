import { useIntl } from 'react-intl';
import type { IntegrationService } from '@/data/records/integrationServices';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionDestructiveButton } from '@/ui/sections/SectionDestructiveButton';
import { getServicePage } from '../servicePages';
import { PageBodyIntroduction } from './PageBodyIntroduction';
import { useIntegrationAccount } from './useIntegrationAccount';

/** Shows the account and settings of a connected service. If it isn't connected, shows an introduction. */
export function PageBodyService({ service }: { service: IntegrationService }) {
  const intl = useIntl();
  const connection = useIntegrationAccount(service);
  const { account, connect, disconnect, error, isConnected, isConnecting, isLoading, retry } = connection;
  const { Content } = getServicePage(service);

  if (!isConnected) return <PageBodyIntroduction service={service} isConnecting={isConnecting} onConnect={connect} />;
  if (isLoading) return <PageBodyLoading />;
  if (!account)
    return (
      <PageBodyError
        error={error}
        connectionErrorText={intl.formatMessage({
          defaultMessage: "Couldn't get the account data. Check the internet and try again.",
        })}
        onRetry={retry}
      />
    );
  return (
    <PageBodyScrollView>
      <Content account={account} connection={connection} />
      <SectionDestructiveButton label={intl.formatMessage({ defaultMessage: 'Disconnect' })} onTap={disconnect} />
    </PageBodyScrollView>
  );
}
