import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { emptyPersonForm, personValidators } from '@/data/forms/personFields';
import { useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { User } from '@/data/records/user';
import type { VisitRequest } from '@/data/records/visitRequest';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { getVisitorFields } from '@/features/visitors/rules/visitorFields';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { PersonFields } from '@/ui/inputs/PersonFields';
import { ModalForm } from '@/ui/modals/ModalForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { ButtonFull } from '@/ui/rows/ButtonFull';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchRequestCreate } from '../api/fetchRequestCreate';
import { KioskResult } from './KioskResult';
import { PrivacyNotice } from './PrivacyNotice';

/** Form in which visitors without a code ask a member to receive them. */
export default function ModalOrganizationVisitorsRequestCreateNative({
  route,
}: ModalProps<{ organizationId: string }>) {
  const { organizationId } = route.params;
  useTrackAmplitudePageOpenEvent('Visit Request Create Opened');
  const intl = useIntl();
  const navigation = useNavigation();
  const [request, setRequest] = useState<VisitRequest>();

  const form = useForm({
    initialValues: { ...emptyPersonForm, host: undefined as User | undefined },
    validators: { ...personValidators, host: Boolean },
  });
  const submit = useSubmit(
    () => {
      const { host, ...person } = form.values;
      const visitRequest = {
        ...getVisitorFields(person),
        organizationRef: organizationId,
        userRefHost: host?.id ?? '',
      };
      return fetchRequestCreate({ visitRequest });
    },
    { onSuccess: setRequest },
  );

  const { host } = form.values;
  const labelHost = intl.formatMessage({ defaultMessage: 'Host' });
  const chooseHost = () =>
    navigation.navigate('ModalOrganizationVisitHostSelectNative', {
      host,
      organizationId,
      onSelect: (user) => form.setValues({ host: user }),
    });

  return (
    <ModalForm
      title={intl.formatMessage({ defaultMessage: 'New Visit Request' })}
      form={form}
      submit={submit}
      labelSubmit={intl.formatMessage({ defaultMessage: 'Request' })}
      notice={<PrivacyNotice />}
      successContent={
        request && (
          <KioskResult
            image={<MaterialIcon name="mark-email-unread" size={60} color="#3478F6" />}
            largeTitle={intl.formatMessage(
              { defaultMessage: 'Request sent, {visitorName}' },
              { visitorName: request.visitorName },
            )}
            text={intl.formatMessage({
              defaultMessage:
                "Your host has been notified! You'll get an email notification once they approve or reject your request.",
            })}
          />
        )
      }
    >
      <PersonFields
        form={form}
        footerEmail={intl.formatMessage({
          defaultMessage: "Double check the email. We'll use it to send visit details upon approval.",
        })}
      />
      <SectionGroup
        header={intl.formatMessage({ defaultMessage: 'Visit' })}
        footer={intl.formatMessage({
          defaultMessage: "Who are you here to meet with? We'll notify the selected host about your visit.",
        })}
        footerError={
          !form.getFieldProps('host').isValid &&
          intl.formatMessage({ defaultMessage: 'Select a {value}.' }, { value: labelHost })
        }
      >
        <ButtonFull
          iconLeftNameAndroid="people-outline"
          label={labelHost}
          isValueUserText
          value={
            host
              ? getUserFullNameOrDeleted({ intl, user: host })
              : intl.formatMessage({ defaultMessage: 'Not Selected' })
          }
          onTap={chooseHost}
        />
      </SectionGroup>
    </ModalForm>
  );
}
