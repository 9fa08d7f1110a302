import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import { getAccountField } from '@/data/store/actions/integrations';
import { pageLink } from '@/ui/navigation/pageLink';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { ServiceLogo } from '../logos/ServiceLogo';
import { services } from '../services';
import { ButtonFullIntegration } from './ButtonFullIntegration';

/** The outside services that a location can connect, and how each stands. */
export function SectionIntegrations() {
  const intl = useIntl();
  const { organization } = usePlace();
  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Integrations' })}>
      {services.map(({ label, service, slug }) => (
        <ButtonFullIntegration
          key={service}
          label={label}
          renderIconLeft={({ size }) => <ServiceLogo service={service} size={size} />}
          connectionStatus={getAccountField(organization, service, 'connectionStatus')}
          syncStatus={getAccountField(organization, service, 'syncStatus')}
          href={pageLink(`/suite/organizations/:organizationId/settings/integrations/${slug}`, {
            organizationId: organization.id,
          })}
        />
      ))}
    </SectionGroup>
  );
}
