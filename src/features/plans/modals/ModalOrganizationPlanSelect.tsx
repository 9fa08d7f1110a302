import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import type { Organization } from '@/data/records/organization';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyChoosePlanWithButton } from '../sections/PageBodyChoosePlanWithButton';

/** Lets the user choose a plan, the first step of subscribing. Guests can open it, too. */
export default function ModalOrganizationPlanSelect({ route }: ModalProps<{ organization: Organization }>) {
  const intl = useIntl();
  const close = useCloseScreen();
  useTrackAmplitudePageOpenEvent('Organization Plan Select Opened');
  return (
    <>
      <HeaderForModals leftButtons={[getModalCloseButton({ intl, onTap: close })]} />
      <PageBodyChoosePlanWithButton
        organization={route.params.organization}
        titleEmpty={intl.formatMessage({ defaultMessage: 'No Plan' })}
      />
    </>
  );
}
