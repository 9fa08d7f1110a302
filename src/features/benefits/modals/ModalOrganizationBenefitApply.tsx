import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useSubmitOnce } from '@/data/hooks/useSubmitOnce';
import type { Benefit } from '@/data/records/benefit';
import { useAppDispatch } from '@/data/store/hooks';
import { getConfirmationText } from '@/features/catalogs/rules/getConfirmationText';
import { notificationAsyncSuccess } from '@/platform/haptics';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodySuccess } from '@/ui/pages/PageBodySuccess';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { createApplicationRequestDefinition, fetchBenefitApply, type RequestedApplication } from '../api/applications';

interface ApplyParameters {
  benefit: Benefit;
  organizationId: string;
  onApplied: () => void;
}

function ModalOrganizationBenefitApply({ route }: ModalProps<ApplyParameters>) {
  const { benefit, organizationId, onApplied } = route.params;
  useTrackAmplitudePageOpenEvent('Benefit Apply Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const [isApplied, setIsApplied] = useState(false);
  const applyOnce = useSubmitOnce<RequestedApplication, object>({
    ...createApplicationRequestDefinition(benefit),
    send: async ({ benefitRef: benefitId, comment }, unconfirmedRequest) => {
      const userBenefitApplication = { comment, organizationRef: organizationId };
      await dispatch(fetchBenefitApply({ benefitId, unconfirmedRequest, userBenefitApplication }));
      return { comment };
    },
  });
  const { form, submit } = useRecordForm({
    record: undefined,
    initialValues: { comment: '' },
    validators: {},
    getFields: ({ comment }) => ({ benefitRef: benefit.id, comment }),
    save: async ({ edited }) => {
      const application = await applyOnce(edited);
      onApplied();
      return application;
    },
    onSaved: () => {
      setIsApplied(true);
      notificationAsyncSuccess();
    },
  });
  const label = intl.formatMessage({ id: 'suite-modal-organization-benefit-apply-note', defaultMessage: 'Comment' });

  return (
    <ModalForm
      title={intl.formatMessage({
        id: 'suite-modal-organization-benefit-apply-title',
        defaultMessage: 'New Application',
      })}
      form={form}
      submit={submit}
      labelSubmit={intl.formatMessage({ defaultMessage: 'Submit' })}
      successContent={
        isApplied && (
          <PageBodySuccess
            text={getConfirmationText(
              intl,
              benefit,
              intl.formatMessage({ defaultMessage: 'The benefit application is successfully submitted.' }),
            )}
            onDone={close}
          />
        )
      }
    >
      <SectionGroupTextarea
        {...form.getFieldProps('comment')}
        header={benefit.title}
        headerIsLarge
        label={label}
        placeholder={label}
        textHelper={intl.formatMessage({
          id: 'suite-modal-organization-benefit-apply-description',
          defaultMessage: 'Provide additional information for the benefit application, or ask any questions.',
        })}
      />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationBenefitApply);
