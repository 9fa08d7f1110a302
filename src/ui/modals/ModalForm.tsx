import type { ComponentProps, ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton, getModalCreateButton, getModalSaveButton } from '@/ui/headers/headerButtons';
import { InputAccessoryView } from '@/ui/inputs/InputAccessoryView';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { FormFields } from './FormFields';
import { RestoredDraftNotice } from './RestoredDraftNotice';

interface ModalFormProps {
  title: string;
  /** Result of `useForm` or `useRecordForm`. */
  form: {
    isValid: boolean;
    validate: () => boolean;
    isNew?: boolean;
    restoredDraft?: ComponentProps<typeof RestoredDraftNotice>;
  };
  submit: { submit: () => void; isSubmitting: boolean };
  /** False while data that the form needs is loading. */
  isReady?: boolean;
  /** Shows a loading state instead of the fields. */
  isLoading?: boolean;
  /** Creates the submit button in the header: by default "Create" or "Save". */
  getButton?: typeof getModalSaveButton;
  /** Label of a submit button at the bottom of the screen, which replaces the one in the header. */
  labelSubmit?: string;
  /** Terms that the user accepts by submitting. Shown above the submit button. */
  notice?: ReactNode;
  /** Shown instead of the fields after the form was submitted. */
  successContent?: ReactNode;
  children: ReactNode;
}

/**
 * A modal screen with a form. Submits it once, if it is valid, and locks its fields meanwhile. The user can close it at
 * any time: `useRecordForm` goes on saving.
 */
export function ModalForm({
  title,
  form,
  submit: { submit, isSubmitting },
  isReady = true,
  isLoading = false,
  getButton,
  labelSubmit,
  notice,
  successContent,
  children,
}: ModalFormProps) {
  const intl = useIntl();
  const close = useCloseScreen();
  const getSubmitButton = getButton ?? (form.isNew ? getModalCreateButton : getModalSaveButton);
  const enabled = form.isValid && isReady && !isLoading && !isSubmitting;
  const onTap = () => {
    if (form.validate()) submit();
  };

  const foot = (
    <>
      {notice}
      {labelSubmit && (
        <ButtonBigWrapperWithPadding8>
          <ButtonBigPrimary label={labelSubmit} isDisabled={!enabled} isLoading={isSubmitting} onTap={onTap} />
        </ButtonBigWrapperWithPadding8>
      )}
      <InputAccessoryView />
    </>
  );

  return (
    <>
      <HeaderForModals
        titleText={title}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
        rightButtons={labelSubmit ? [] : [getSubmitButton({ intl, enabled, isLoading: isSubmitting, onTap })]}
      />
      {successContent}
      {isLoading && <PageBodyLoading />}
      {!successContent && !isLoading && (
        <PageBodySafeAreaViewColumn edges={labelSubmit ? ['left', 'right', 'bottom'] : ['left', 'right']} footer={foot}>
          <PageBodyScrollView>
            {form.restoredDraft && <RestoredDraftNotice {...form.restoredDraft} />}
            <FormFields isLocked={isSubmitting}>{children}</FormFields>
          </PageBodyScrollView>
        </PageBodySafeAreaViewColumn>
      )}
    </>
  );
}
