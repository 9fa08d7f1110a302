import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { formatScheduleInterval } from '@/features/bookings/rules/formatScheduleInterval';
import { getIsOpenByWeekday, getScheduleHours, type ScheduleType } from '@/features/bookings/rules/schedule';
import { getWeekdaysFormatted } from '@/features/bookings/rules/scheduleLabels';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Button3Lines } from '@/ui/rows/Button3Lines';
import { ButtonFull } from '@/ui/rows/ButtonFull';
import { SectionGroup } from '@/ui/sections/SectionGroup';

/** Opening hours for bookings by members, and for the public if those are different. */
export function SectionSchedules() {
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization } = useOrganizationContext();
  const getLines = (schedule: ScheduleType) => ({
    line2Text: formatScheduleInterval({ intl, ...getScheduleHours(organization, schedule) }),
    line3Text: getWeekdaysFormatted(intl, getIsOpenByWeekday(organization, schedule)),
  });
  const openPublic = () => navigation.navigate('ModalOrganizationSettingsRoomsSchedulePublic', { organization });

  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Schedule' })}>
      <Button3Lines
        {...getLines('')}
        line1Text={intl.formatMessage({ defaultMessage: 'Default' })}
        onTap={() => navigation.navigate('ModalOrganizationSettingsRoomsScheduleDefault', { organization })}
      />
      {organization.roomBookingPublicScheduleEnabled ? (
        <Button3Lines
          {...getLines('Public')}
          line1Text={intl.formatMessage({ defaultMessage: 'Public' })}
          onTap={openPublic}
        />
      ) : (
        <ButtonFull label={intl.formatMessage({ defaultMessage: 'Enable Public Schedule' })} onTap={openPublic} />
      )}
    </SectionGroup>
  );
}
