import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchSettingsGet } from '@/data/calls/fetchSettingsGet';
import { alertSuccess } from '@/data/errors/errors';
import { isStringFilled } from '@/data/forms/validation';
import type { Organization } from '@/data/records/organization';
import type { User } from '@/data/records/user';
import { useAppDispatch } from '@/data/store/hooks';
import { SectionJoinRequestComment } from '@/features/community/sections/SectionJoinRequestComment';
import { useUserLoggedIn } from '@/features/session/sections/useUserLoggedIn';
import { SectionGroupNames } from '@/ui/inputs/SectionGroupNames';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchMembershipRequestCreate } from '../api/fetchMembershipRequestCreate';

type Props = ModalProps<{ organizations: Organization[]; userLoggedIn: User }>;

/** The form with which a user who isn't a member of any location requests to join one. */
function ModalOrganizationUserRequestToJoin({ route }: Props) {
  const { organizations } = route.params;
  const userLoggedIn = useUserLoggedIn(route.params.userLoggedIn);
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  useTrackAmplitudePageOpenEvent('Membership Request Create Opened');

  const { name = '', surname = '' } = userLoggedIn;
  const { form, submit } = useRecordForm({
    record: undefined,
    initialValues: { name, surname, organizationRef: organizations[0]?.id ?? '', comment: '' },
    validators: { name: isStringFilled },
    texts: ['comment'],
    getFields: ({ organizationRef, comment, ...user }) => ({
      membershipRequest: { organizationRef, comment, userRef: userLoggedIn.id },
      user,
    }),
    save: async ({ edited }) => {
      const created = await dispatch(fetchMembershipRequestCreate(edited));
      // The request has also changed the user's name, which the form for updating the request shows.
      await dispatch(fetchSettingsGet()).catch(() => undefined);
      return created;
    },
    onSaved: () => {
      alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Request successfully sent.' }) });
      close();
    },
  });

  return (
    <ModalForm
      title={intl.formatMessage({ defaultMessage: 'New Request' })}
      form={form}
      submit={submit}
      labelSubmit={intl.formatMessage({ defaultMessage: 'Request' })}
    >
      <SectionGroupNames form={form} />
      <SectionGroupSelect
        iconLeftNameAndroid="business"
        label={intl.formatMessage({ defaultMessage: 'Location' })}
        items={organizations.map(({ id, title }) => ({ key: id, label: title, value: id }))}
        {...form.getSelectProps('organizationRef')}
      />
      <SectionJoinRequestComment {...form.getFieldProps('comment')} />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationUserRequestToJoin);
