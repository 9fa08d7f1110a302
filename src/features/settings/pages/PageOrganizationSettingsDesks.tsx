import { useIntl } from 'react-intl';
import { SectionBookingPeriod } from '../sections/SectionBookingPeriod';
import { SectionDesks } from '../sections/SectionDesks';
import { SettingSwitch } from '../sections/SettingSwitch';
import { SettingsPage } from '../sections/SettingsPage';

export default function PageOrganizationSettingsDesks() {
  const intl = useIntl();
  return (
    <SettingsPage
      title={intl.formatMessage({ defaultMessage: 'Desks' })}
      feature={{
        field: 'deskBookingEnabled',
        iconLeftNameAndroid: 'event-seat',
        textHelper: intl.formatMessage({ defaultMessage: 'Users can book desks.' }),
      }}
    >
      <SectionBookingPeriod field="deskBookingPeriod" />
      <SettingSwitch
        field="dayPassesEnabled"
        header={intl.formatMessage({ defaultMessage: 'Day Passes' })}
        iconLeftNameAndroid="local-activity"
        label={intl.formatMessage({ defaultMessage: 'Day Passes' })}
        textHelper={intl.formatMessage({ defaultMessage: 'Day passes are a payment option for booking hot desks.' })}
      />
      <SectionDesks />
    </SettingsPage>
  );
}
