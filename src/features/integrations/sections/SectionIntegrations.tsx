import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { integrationsUrl } from '@/data/api/addresses';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { getAccountStatus, getIntegrationService, INTEGRATION_SERVICES } from '@/data/records/integrationServices';
import { ButtonExternalWrapper } from '@/ui/buttons/ButtonExternalWrapper';
import { ButtonFilledTonalAndroid } from '@/ui/buttons/ButtonFilledTonalAndroid';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { openURLEmbedded } from '@/ui/navigation/openURL';
import { getIntegrationPage } from '@/ui/navigation/pages';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { ServiceLogo } from '../logos/ServiceLogo';
import { ButtonFullIntegration } from './ButtonFullIntegration';

export function SectionIntegrations() {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const ids = { organizationId: organization.id };
  const showMore = () => {
    trackAmplitudeEvent('Settings More Integrations Tapped', ids);
    openURLEmbedded(integrationsUrl ?? '');
  };

  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Integrations' })}>
      {INTEGRATION_SERVICES.map((service) => (
        <ButtonFullIntegration
          key={service}
          label={getIntegrationService(service).label}
          renderIconLeft={({ size }) => <ServiceLogo service={service} size={size} />}
          connectionStatus={getAccountStatus(organization, service, 'connectionStatus')}
          syncStatus={getAccountStatus(organization, service, 'syncStatus')}
          href={getPageLink(getIntegrationPage(service), ids)}
        />
      ))}
      {integrationsUrl && (
        <ButtonExternalWrapper>
          <ButtonFilledTonalAndroid
            label={intl.formatMessage({ defaultMessage: 'More Integrations' })}
            onTap={showMore}
          />
        </ButtonExternalWrapper>
      )}
    </SectionGroup>
  );
}
