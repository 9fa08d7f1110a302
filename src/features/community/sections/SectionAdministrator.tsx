import { useIntl } from 'react-intl';
import { SectionGroupSwitch } from '@/ui/inputs/SectionGroupSwitch';

interface SectionAdministratorProps {
  isChecked: boolean;
  onChange: (isAdministrator: boolean) => void;
}

export function SectionAdministrator(props: SectionAdministratorProps) {
  const intl = useIntl();
  return (
    <SectionGroupSwitch
      {...props}
      header={intl.formatMessage({ defaultMessage: 'Membership' })}
      iconLeftNameAndroid="label"
      label={intl.formatMessage({
        id: 'suite-page-organization-community-user-settings-role-admin',
        defaultMessage: 'Administrator',
      })}
      textHelper={intl.formatMessage({
        id: 'suite-page-organization-community-user-settings-role-info-admin',
        defaultMessage: 'Administrator can manage all content and change settings of the location.',
      })}
    />
  );
}
