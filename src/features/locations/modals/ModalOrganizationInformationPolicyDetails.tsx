import { useIntl } from 'react-intl';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { TextUniversalRichMedium } from '@/ui/text/TextUniversalRichMedium';

/** Refund policy and other terms of a location. */
export default function ModalOrganizationInformationPolicyDetails({ route }: ModalProps<{ policyDetails: string }>) {
  const intl = useIntl();
  const close = useCloseScreen();
  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({ defaultMessage: 'Refund Policy' })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      <PageBodyScrollView>
        <TextUniversalRichMedium>{route.params.policyDetails}</TextUniversalRichMedium>
      </PageBodyScrollView>
    </>
  );
}
