import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { isEmailEmptyOrValid, isEmailFilledAndValid } from '@/data/helpers/validation';
import { useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useSelectorNetworkId } from '@/data/selectors/network';
import { useSelectorUserEmail } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { fetchSettingsEmailCode } from '@/features/account/api/fetchSettingsEmailCode';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton, getModalDoneButton } from '@/ui/headers/headerButtons';
import { SectionGroupInputEmail } from '@/ui/inputs/SectionGroupInputEmail';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';

/** Takes the new address and has a code sent there. */
export function AccountEmailStep({ onCodeSent }: { onCodeSent: (email: string) => void }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const networkId = useSelectorNetworkId();
  const connectedEmail = useSelectorUserEmail() ?? '';

  const form = useForm({
    values: { email: connectedEmail },
    checks: { email: isEmailFilledAndValid },
    checksOnBlur: { email: isEmailEmptyOrValid },
  });
  const { email } = form.values;
  const { submit, isSubmitting } = useSubmit(
    async () => {
      trackAmplitudeEvent('Account Email Edit Send Code Tapped');
      await dispatch(fetchSettingsEmailCode({ email, networkId }));
    },
    { onSuccess: () => onCodeSent(email), onFailure: () => form.refuse('email') },
  );

  const goOn = () => {
    if (!form.check()) return;
    if (email === connectedEmail) close();
    else submit();
  };

  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({ defaultMessage: 'Email' })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
        rightButtons={[getModalDoneButton({ intl, enabled: form.isValid && !isSubmitting, onTap: goOn })]}
      />
      <PageBodyScrollView>
        <SectionGroupInputEmail
          {...form.field('email')}
          iconLeftNameAndroid="email"
          isDisabled={isSubmitting}
          returnKeyType="done"
          onSubmitEditing={goOn}
          textError={intl.formatMessage({ defaultMessage: 'The email is incorrect or connected to another account.' })}
        />
      </PageBodyScrollView>
    </>
  );
}
