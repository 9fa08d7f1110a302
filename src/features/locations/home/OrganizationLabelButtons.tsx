import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import {
  hasMembershipRoleAnalyticsAccess,
  hasMembershipRoleInformationAccess,
  hasMembershipRoleSettingsAccess,
} from '@/data/access/access';
import type { OrganizationWithMembership } from '@/data/selectors/organizations';
import { getRoleType } from '@/features/locations/rules/getRoleType';
import { ActionIconAndroid } from '@/ui/buttons/ActionIconAndroid';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { RowLabelContext } from '@/ui/rows/RowLabelContext';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface OrganizationLabelButtonsProps {
  organization: OrganizationWithMembership;
  styleColor?: string;
}

/** Icons next to a location's title that open its information, analytics and settings. */
export function OrganizationLabelButtons({ organization, styleColor }: OrganizationLabelButtonsProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const organizationId = organization.id;
  const roleType = getRoleType(organization);
  const labelStyle = {
    color: styleColor ?? theme.primary,
    size: fontMaterialStyles.textAppearanceTitleSmall.fontSize + 2,
  };

  return (
    <RowLabelContext value={organization.title}>
      <View style={styles.row}>
        {hasMembershipRoleInformationAccess(roleType, organization) && (
          <ActionIconAndroid
            {...labelStyle}
            iconNameAndroid="info-outline"
            label={intl.formatMessage({ defaultMessage: 'Information' })}
            href={getPageLink('/suite/organizations/:organizationId/information', { organizationId })}
          />
        )}
        {hasMembershipRoleAnalyticsAccess(roleType) && (
          <ActionIconAndroid
            {...labelStyle}
            iconNameAndroid="bar-chart"
            label={intl.formatMessage({ defaultMessage: 'Analytics' })}
            href={getPageLink('/suite/organizations/:organizationId/analytics', { organizationId })}
          />
        )}
        {hasMembershipRoleSettingsAccess(roleType) && (
          <ActionIconAndroid
            {...labelStyle}
            iconNameAndroid="settings"
            label={intl.formatMessage({ defaultMessage: 'Settings' })}
            href={getPageLink('/suite/organizations/:organizationId/settings', { organizationId })}
          />
        )}
      </View>
    </RowLabelContext>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexShrink: 0, gap: 12 } });
