import { useIntl } from 'react-intl';
import { fetchMembershipRequestDelete } from '@/data/calls/fetchMembershipRequestDelete';
import { fetchMembershipRequestUpdate } from '@/data/calls/fetchMembershipRequestUpdate';
import { fetchSettingsGet } from '@/data/calls/fetchSettingsGet';
import { alertSuccess } from '@/data/errors/errors';
import { isStringFilled } from '@/data/forms/validation';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import type { User } from '@/data/records/user';
import { useAppDispatch } from '@/data/store/hooks';
import { SectionJoinRequestComment } from '@/features/community/sections/SectionJoinRequestComment';
import { SectionGroupNames } from '@/ui/inputs/SectionGroupNames';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionDestructiveButton } from '@/ui/sections/SectionDestructiveButton';
import { SectionGroup } from '@/ui/sections/SectionGroup';

type Props = ModalProps<{ membershipRequest: MembershipRequest; userLoggedIn: User }>;

/** Form for editing or deleting the user's own pending request to join a location. */
function ModalOrganizationMembershipRequestUpdate({ route }: Props) {
  const { membershipRequest, userLoggedIn } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const membershipRequestId = membershipRequest.id;

  const { name = '', surname = '' } = userLoggedIn;
  const closeWith = (text: string) => {
    alertSuccess({ text });
    close();
  };
  const { form, submit } = useRecordForm({
    record: { membershipRequest },
    initialValues: { name, surname, comment: membershipRequest.comment ?? '' },
    validators: { name: isStringFilled },
    texts: ['comment'],
    getFields: ({ comment, ...user }) => ({ membershipRequest: { ...membershipRequest, comment }, user }),
    save: async ({ edited }) => {
      const { payload } = await dispatch(fetchMembershipRequestUpdate({ membershipRequestId, ...edited }));
      // Saving the request also changes the user's name, which this form shows when it is opened again.
      await dispatch(fetchSettingsGet()).catch(() => undefined);
      return { ...payload, user: { ...userLoggedIn, ...edited.user } };
    },
    onSaved: () => closeWith(intl.formatMessage({ defaultMessage: 'Request updated.' })),
  });
  const deletion = useConfirmedSubmit(
    {
      title: intl.formatMessage({ defaultMessage: 'Delete Request' }),
      text: intl.formatMessage({ defaultMessage: 'Are you sure you want to delete the request?' }),
    },
    () => dispatch(fetchMembershipRequestDelete({ membershipRequestId })),
    () => closeWith(intl.formatMessage({ defaultMessage: 'Request deleted.' })),
  );

  return (
    <ModalForm
      title={intl.formatMessage({ defaultMessage: 'Update Request' })}
      form={form}
      submit={submit}
      isLoading={deletion.isSubmitting}
    >
      <SectionGroupNames form={form} />
      {membershipRequest.company && (
        <SectionGroup>
          <ListItemLabelValue
            label={intl.formatMessage({ defaultMessage: 'Company' })}
            value={membershipRequest.company.title}
          />
        </SectionGroup>
      )}
      <SectionJoinRequestComment {...form.getFieldProps('comment')} />
      <SectionDestructiveButton label={intl.formatMessage({ defaultMessage: 'Delete' })} onTap={deletion.submit} />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationMembershipRequestUpdate);
