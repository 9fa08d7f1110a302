import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { alertSuccess } from '@/data/errors/errors';
import { emptyPersonForm, personValidators } from '@/data/forms/personFields';
import { useSubmitOnce } from '@/data/hooks/useSubmitOnce';
import { ADMIN_ROLE_TYPE, MEMBER_ROLE_TYPE, type Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { useSelectorCompaniesByOrganizationId } from '@/data/selectors/companies';
import { useAppDispatch } from '@/data/store/hooks';
import { getLocalesWithNativeName } from '@/i18n/locales';
import { PersonFields } from '@/ui/inputs/PersonFields';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchMembershipInvite, type InviteMemberArgs } from '../api/fetchMembershipInvite';
import { findInvitedMember } from '../api/findInvitedMember';
import { SectionAdministrator } from '../sections/SectionAdministrator';

type Props = ModalProps<{
  organization: Organization;
  organizationId: string;
  /** The company that invites the user. If it is set, no other can be selected. */
  companyId?: string;
  pageCloseBeforeCallback: (invited: { membershipId: Membership['id'] }) => void;
}>;

/** The form to invite a member or administrator. */
function ModalOrganizationCommunityUserInvite({ route }: Props) {
  const { organization, companyId, pageCloseBeforeCallback } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const companies = useSelectorCompaniesByOrganizationId();
  useTrackAmplitudePageOpenEvent('Community Member Invite Opened');

  const inviteOnce = useSubmitOnce<InviteMemberArgs, Membership>({
    subject: `/memberships/${organization.id}`,
    send: async (invitation, unconfirmedRequest) =>
      (await dispatch(fetchMembershipInvite({ ...invitation, unconfirmedRequest }))).payload.membership,
    find: findInvitedMember,
    describe: ({ user }) => user?.email,
  });
  const { form, submit } = useRecordForm({
    record: undefined,
    initialValues: {
      ...emptyPersonForm,
      isAdministrator: false,
      companyRef: companyId ?? '',
      locale: organization.locale ?? '',
    },
    validators: personValidators,
    getFields: ({ isAdministrator, companyRef, locale, ...user }) => {
      const membership: Partial<Membership> = {
        companyRef: companyRef || null,
        organizationRef: organization.id,
        roleType: isAdministrator ? ADMIN_ROLE_TYPE : MEMBER_ROLE_TYPE,
      };
      return { locale, membership, user };
    },
    save: ({ edited }) => inviteOnce(edited),
    onSaved: ({ id: membershipId }) => {
      alertSuccess({
        text: intl.formatMessage({
          id: 'suite-alerts-success-organization-invite-send',
          defaultMessage: 'Invite sent.',
        }),
      });
      pageCloseBeforeCallback({ membershipId });
      close();
    },
  });

  return (
    <ModalForm
      title={intl.formatMessage({ defaultMessage: 'New Invitation' })}
      form={form}
      submit={submit}
      labelSubmit={intl.formatMessage({
        id: 'suite-modal-organization-community-user-invite-button-invite',
        defaultMessage: 'Send Invitation',
      })}
    >
      <PersonFields form={form} />
      <SectionAdministrator {...form.getSwitchProps('isAdministrator')} />
      <SectionGroupSelect
        label={intl.formatMessage({ defaultMessage: 'Company' })}
        isDisabled={companyId !== undefined}
        items={[
          { key: '', value: '', label: intl.formatMessage({ defaultMessage: 'Not Selected' }) },
          ...companies.map(({ id, title }) => ({ key: id, value: id, label: title })),
        ]}
        {...form.getSelectProps('companyRef')}
      />
      <SectionGroupSelect
        header={intl.formatMessage({ defaultMessage: 'Invitation' })}
        isCollapsible
        iconLeftNameAndroid="language"
        label={intl.formatMessage({ defaultMessage: 'Language' })}
        textHelper={intl.formatMessage({ defaultMessage: 'The language of the invitation email.' })}
        items={getLocalesWithNativeName().map(({ key, nativeName }) => ({ key, value: key, label: nativeName }))}
        {...form.getSelectProps('locale')}
      />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationCommunityUserInvite);
