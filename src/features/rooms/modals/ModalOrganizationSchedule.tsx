import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import type { Organization } from '@/data/records/organization';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionOpeningDays } from '../sections/SectionOpeningDays';

/** Opening hours of a location for members and, if they differ, for nonmembers. */
export default function ModalOrganizationSchedule({ route }: ModalProps<{ organization: Organization }>) {
  const { organization } = route.params;
  const { roomBookingPublicScheduleEnabled: hasPublicSchedule } = organization;
  useTrackAmplitudePageOpenEvent('Schedule Details Opened');
  const intl = useIntl();
  const close = useCloseScreen();

  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({ defaultMessage: 'Schedule' })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      <PageBodyScrollView>
        <SectionOpeningDays
          organization={organization}
          schedule=""
          header={hasPublicSchedule ? intl.formatMessage({ defaultMessage: 'Members' }) : undefined}
        />
        {hasPublicSchedule && (
          <SectionOpeningDays
            organization={organization}
            schedule="Public"
            header={intl.formatMessage({ defaultMessage: 'Public' })}
          />
        )}
      </PageBodyScrollView>
    </>
  );
}
