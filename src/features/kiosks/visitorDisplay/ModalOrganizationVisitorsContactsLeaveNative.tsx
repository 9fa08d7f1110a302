import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchContactCreate } from '@/data/calls/fetchContactCreate';
import { emptyPersonForm, personValidators } from '@/data/forms/personFields';
import { useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { VisitorContact } from '@/data/records/visitorContact';
import { useAppDispatch } from '@/data/store/hooks';
import { getVisitorFields } from '@/features/visitors/rules/visitorFields';
import { PersonFields } from '@/ui/inputs/PersonFields';
import { ModalForm } from '@/ui/modals/ModalForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { KioskResult } from './KioskResult';
import { PrivacyNotice } from './PrivacyNotice';

/** Form in which visitors without a host leave their contact details. */
export default function ModalOrganizationVisitorsContactsLeaveNative({
  route,
}: ModalProps<{ organizationId: string }>) {
  useTrackAmplitudePageOpenEvent('Visit Leave Contacts Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const [contact, setContact] = useState<VisitorContact>();

  const form = useForm({ initialValues: emptyPersonForm, validators: personValidators });
  const submit = useSubmit(
    () => {
      const sent = { ...getVisitorFields(form.values), organizationRef: route.params.organizationId };
      return dispatch(fetchContactCreate({ contact: sent }));
    },
    { onSuccess: ({ payload }) => setContact(payload.contact) },
  );

  return (
    <ModalForm
      title={intl.formatMessage({ defaultMessage: 'New Contact' })}
      form={form}
      submit={submit}
      labelSubmit={intl.formatMessage({ defaultMessage: 'Submit' })}
      notice={<PrivacyNotice />}
      successContent={
        contact && (
          <KioskResult
            largeTitle={intl.formatMessage(
              { defaultMessage: 'Contacts saved, {visitorName}' },
              { visitorName: contact.visitorName },
            )}
            text={intl.formatMessage({ defaultMessage: 'Thank you for leaving your contact information!' })}
          />
        )
      }
    >
      <PersonFields form={form} />
    </ModalForm>
  );
}
