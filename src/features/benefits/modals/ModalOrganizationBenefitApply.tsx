import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useSendOnce } from '@/data/hooks/useSendOnce';
import type { Benefit } from '@/data/records/benefit';
import { useAppDispatch } from '@/data/store/hooks';
import { getConfirmationText } from '@/features/catalogs/rules/getConfirmationText';
import { notificationAsyncSuccess } from '@/ui/device/haptics';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodySuccess } from '@/ui/pages/PageBodySuccess';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchBenefitApply, getApplicationsFor, type SentApplication } from '../api/applications';

interface ApplyParameters {
  benefit: Benefit;
  organizationId: string;
  onApplied: () => void;
}

/** Applies for a benefit. */
function ModalOrganizationBenefitApply({ route }: ModalProps<ApplyParameters>) {
  const { benefit, organizationId, onApplied } = route.params;
  useTrackAmplitudePageOpenEvent('Benefit Apply Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const [isApplied, setIsApplied] = useState(false);
  const applyOnce = useSendOnce<SentApplication, object>({
    ...getApplicationsFor(benefit),
    send: async ({ benefitRef: benefitId, comment }, intention) => {
      const userBenefitApplication = { comment, organizationRef: organizationId };
      await dispatch(fetchBenefitApply({ benefitId, intention, userBenefitApplication }));
      return { comment };
    },
  });
  const { form, submit } = useRecordForm({
    values: { comment: '' },
    checks: {},
    getFields: ({ comment }) => ({ benefitRef: benefit.id, comment }),
    save: async ({ edited }) => {
      await applyOnce(edited);
      onApplied();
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
      result={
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
        {...form.field('comment')}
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
