import { useIntl } from 'react-intl';
import { useSelectorNetworkId } from '@/data/selectors/network';
import { useAppDispatch } from '@/data/store/hooks';
import { MailedCodeInput } from '@/features/session/sections/MailedCodeInput';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchSettingsEmailCode } from '../api/fetchSettingsEmailCode';
import { verifyEmail } from '../api/verifyEmail';

/** Asks for the code that was sent to the new address, and submits it as soon as its last digit is typed. */
export function AccountEmailCodeStep({ email, onEmailWrong }: { email: string; onEmailWrong: () => void }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const networkId = useSelectorNetworkId();

  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({ defaultMessage: 'Email' })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      <PageBodyScrollView>
        <SectionGroup>
          <MailedCodeInput
            email={email}
            onEmailWrong={onEmailWrong}
            sendCode={() => dispatch(fetchSettingsEmailCode({ email, networkId }))}
            checkCode={(code) => dispatch(verifyEmail({ code, email }))}
            onAccepted={close}
            textError={intl.formatMessage({ defaultMessage: 'Type the confirmation code from an email message.' })}
          />
        </SectionGroup>
      </PageBodyScrollView>
    </>
  );
}
