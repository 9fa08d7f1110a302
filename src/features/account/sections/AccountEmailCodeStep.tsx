import { useIntl } from 'react-intl';
import { EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS } from '@/data/api/exceptions';
import { alertFailure } from '@/data/helpers/errors';
import { useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useAppDispatch } from '@/data/store/hooks';
import { CODE_MAX_LENGTH, TextInputCode } from '@/features/session/sections/TextInputCode';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchSettingsEmailVerify } from '../api/fetchSettingsEmailVerify';

/** Takes the code that was sent to the new address; its last digit sends it back. */
export function AccountEmailCodeStep({ email }: { email: string }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const form = useForm({ values: { code: '' }, checks: {} });
  const { submit, isSubmitting } = useSubmit((code: string) => dispatch(fetchSettingsEmailVerify({ code, email })), {
    onSuccess: close,
    // After a few wrong ones the right code is refused, too.
    onRefusal: (error) =>
      error.type === EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS ? alertFailure(error, intl) : form.refuse('code'),
  });

  const takeCode = (code: string) => {
    form.change({ code });
    if (code.length === CODE_MAX_LENGTH) submit(code);
  };

  const label = intl.formatMessage({ defaultMessage: 'Confirmation Code' });
  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({ defaultMessage: 'Email' })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      <PageBodyScrollView>
        <SectionGroup>
          <TextInputCode
            {...form.field('code')}
            onChange={takeCode}
            autoFocus
            isDisabled={isSubmitting}
            label={label}
            placeholder={label}
            textErrorAndroid={intl.formatMessage({
              defaultMessage: 'Type the confirmation code from an email message.',
            })}
          />
        </SectionGroup>
      </PageBodyScrollView>
    </>
  );
}
