import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { SectionIntegrations } from '@/features/integrations/sections/SectionIntegrations';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { PageBodyNoAccess } from '@/ui/pages/PageBodyNoAccess';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { ButtonFullAndroid } from '@/ui/rows/ButtonFullAndroid';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { ButtonFullFeature } from '../sections/ButtonFullFeature';

/** Menu of all settings of a location, with their current state. */
export default function PageOrganizationSettingsMain() {
  const intl = useIntl();
  const { organization, isAdmin } = useOrganizationContext();
  const place = { organizationId: organization.id };
  useTrackAmplitudePageOpenEvent('Settings Opened');

  const renderMenu = () => (
    <PageBodyScrollView>
      <SectionGroup>
        <ButtonFullAndroid
          isSmallAndroid
          iconLeftNameAndroid="settings"
          label={intl.formatMessage({ defaultMessage: 'General' })}
          href={getPageLink('/suite/organizations/:organizationId/settings/general', place)}
        />
        <ButtonFullFeature
          iconLeftNameAndroid="meeting-room"
          label={intl.formatMessage({ defaultMessage: 'Rooms' })}
          isEnabled={organization.roomBookingEnabled}
          href={getPageLink('/suite/organizations/:organizationId/settings/rooms', place)}
        />
        <ButtonFullFeature
          iconLeftNameAndroid="event-seat"
          label={intl.formatMessage({ defaultMessage: 'Desks' })}
          isEnabled={organization.deskBookingEnabled}
          href={getPageLink('/suite/organizations/:organizationId/settings/desks', place)}
        />
        <ButtonFullFeature
          iconLeftNameAndroid="people-outline"
          label={intl.formatMessage({ defaultMessage: 'Community' })}
          isEnabled
          visibilityType={organization.communityVisibilityType}
          href={getPageLink('/suite/organizations/:organizationId/settings/community', place)}
        />
        <ButtonFullFeature
          iconLeftNameAndroid="mms"
          label={intl.formatMessage({ defaultMessage: 'Feed' })}
          isEnabled={organization.streamEnabled}
          visibilityType={organization.streamVisibilityType}
          href={getPageLink('/suite/organizations/:organizationId/settings/feed', place)}
        />
        <ButtonFullFeature
          iconLeftNameAndroid="confirmation-number"
          label={intl.formatMessage({ defaultMessage: 'Events' })}
          isEnabled={organization.eventsEnabled}
          href={getPageLink('/suite/organizations/:organizationId/settings/events', place)}
        />
        <ButtonFullFeature
          iconLeftNameAndroid="work-outline"
          label={intl.formatMessage({ defaultMessage: 'Shop' })}
          isEnabled={organization.servicesEnabled}
          href={getPageLink('/suite/organizations/:organizationId/settings/shop', place)}
        />
        <ButtonFullFeature
          iconLeftNameAndroid="loyalty"
          label={intl.formatMessage({ defaultMessage: 'Benefits' })}
          isEnabled={organization.benefitsEnabled}
          href={getPageLink('/suite/organizations/:organizationId/settings/benefits', place)}
        />
        <ButtonFullFeature
          iconLeftNameAndroid="badge"
          label={intl.formatMessage({ defaultMessage: 'Visitors' })}
          isEnabled={organization.visitorsEnabled}
          visibilityType={organization.visitorsVisibilityType}
          href={getPageLink('/suite/organizations/:organizationId/settings/visitors', place)}
        />
        <ButtonFullFeature
          iconLeftNameAndroid="live-help"
          label={intl.formatMessage({ defaultMessage: 'Support' })}
          isEnabled={organization.supportEnabled}
          visibilityType={organization.supportVisibilityType}
          href={getPageLink('/suite/organizations/:organizationId/settings/support', place)}
        />
      </SectionGroup>
      <SectionGroup header={intl.formatMessage({ defaultMessage: 'Products & Services' })}>
        <ButtonFullFeature
          iconLeftNameAndroid="grade"
          label={intl.formatMessage({ defaultMessage: 'Credits' })}
          isEnabled={organization.creditsEnabled}
          href={getPageLink('/suite/organizations/:organizationId/settings/credits', place)}
        />
        <ButtonFullAndroid
          iconLeftNameAndroid="fact-check"
          label={intl.formatMessage({ defaultMessage: 'Plans' })}
          href={getPageLink('/suite/organizations/:organizationId/settings/plans', place)}
        />
      </SectionGroup>
      <SectionIntegrations />
    </PageBodyScrollView>
  );

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Settings' })} />
      {isAdmin ? renderMenu() : <PageBodyNoAccess />}
    </>
  );
}
