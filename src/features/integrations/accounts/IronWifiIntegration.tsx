import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { IwCaptivePortal } from '@/data/records/integrationAccount';
import { useSelectorNetworkCustomDomain, useSelectorNetworkSubdomain } from '@/data/selectors/network';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Button3Lines } from '@/ui/rows/Button3Lines';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { formatPortalAccess } from '../rules/portalAccess';
import type { IntegrationProps } from './integrationProps';
import { SectionAccount } from './SectionAccount';
import { useConnectPortal, useUpdatePortalsInStore } from './useConnectPortal';

export function IronWifiIntegration({ account }: IntegrationProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { id: organizationId } = useOrganizationContext().organization;
  const domains = [useSelectorNetworkSubdomain(), useSelectorNetworkCustomDomain()].filter(Boolean);
  const connectPortal = useConnectPortal();
  const changePortals = useUpdatePortalsInStore();

  const open = (iwCaptivePortal: IwCaptivePortal) =>
    navigation.navigate('ModalSettingsIntegrationIronWifiCaptivePortalUpdate', {
      iwCaptivePortal,
      organizationId,
      pageCloseBeforeUpdateCallback: (updated) =>
        changePortals((portals) => portals.map((portal) => (portal.id === updated.id ? updated : portal))),
      pageCloseBeforeDisconnectCallback: (id) =>
        changePortals((portals) => portals.filter((portal) => portal.id !== id)),
    });

  return (
    <>
      <SectionAccount>
        <ListItemLabelValue label="Username" value={account.username} />
      </SectionAccount>
      <SectionGroup
        header={intl.formatMessage({ defaultMessage: 'Captive Portals' })}
        footer={[
          intl.formatMessage({
            defaultMessage:
              'The following domains must be added to the network access controller settings to enable authentication:',
          }),
          ...domains.map((domain) => `- ${domain}`),
        ].join('\n')}
      >
        {account.iwCaptivePortals?.map((portal) => (
          <Button3Lines
            key={portal.id}
            line1Text={portal.name}
            line2Text={portal.nasname}
            line3Text={formatPortalAccess(intl, portal)}
            onTap={() => open(portal)}
          />
        ))}
        <ButtonsRowColumn>
          <ButtonFullListItem
            label={intl.formatMessage({ defaultMessage: 'Connect Captive Portal' })}
            onTap={connectPortal}
          />
        </ButtonsRowColumn>
      </SectionGroup>
    </>
  );
}
