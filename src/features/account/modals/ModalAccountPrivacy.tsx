import { useIntl } from 'react-intl';
import { getVisibilityLabel } from '@/data/access/visibilityLabels';
import { editUser } from '@/data/calls/editUser';
import { USER_PROFILE_IN_BOOKINGS_VISIBILITY_BRANCH, type User } from '@/data/records/user';
import {
  VISIBILITY_TYPE_MEMBERS,
  VISIBILITY_TYPES_ARRAY,
  VISIBILITY_TYPES_ARRAY_WITH_COMPANY,
} from '@/data/records/visibility';
import { useAppDispatch } from '@/data/store/hooks';
import {
  getBookingsTitleVisibilityDescriptionTranslated,
  getUserNameVisibilityDescriptionTranslated,
  getUserNameVisibilityTranslated,
  USER_NAME_VISIBILITIES,
} from '@/features/account/rules/bookingVisibility';
import { useUserLoggedIn } from '@/features/session/sections/useUserLoggedIn';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { getSelectItems } from '@/ui/inputs/selectItems';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';

/** Sets who can see the user's name on bookings, their contact details and the titles of their bookings. */
function ModalAccountPrivacy({ route }: ModalProps<{ userLoggedIn: User }>) {
  const userLoggedIn = useUserLoggedIn(route.params.userLoggedIn);
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { form, submit } = useRecordForm({
    record: userLoggedIn,
    initialValues: {
      profileInBookingsVisibility:
        userLoggedIn.profileInBookingsVisibility || USER_PROFILE_IN_BOOKINGS_VISIBILITY_BRANCH,
      emailVisibilityType: userLoggedIn.emailVisibilityType,
      phoneNumberVisibilityType: userLoggedIn.phoneNumberVisibilityType,
      bookingTitleVisibilityType: userLoggedIn.bookingTitleVisibilityType || VISIBILITY_TYPE_MEMBERS,
    },
    validators: {},
    getFields: (values) => values,
    save: (edit) => dispatch(editUser(edit)),
  });

  return (
    <ModalForm title={intl.formatMessage({ defaultMessage: 'Privacy' })} form={form} submit={submit}>
      <SectionGroupSelect
        {...form.getSelectProps('profileInBookingsVisibility')}
        label={intl.formatMessage({ defaultMessage: 'Name Visibility' })}
        items={getSelectItems(intl, USER_NAME_VISIBILITIES, (_, visibilityType) =>
          getUserNameVisibilityTranslated({ intl, visibilityType }),
        )}
        textHelper={getUserNameVisibilityDescriptionTranslated({
          intl,
          visibilityType: form.values.profileInBookingsVisibility,
        })}
      />
      <SectionGroupSelect
        {...form.getSelectProps('emailVisibilityType')}
        label={intl.formatMessage({ defaultMessage: 'Email Visibility' })}
        items={getSelectItems(intl, VISIBILITY_TYPES_ARRAY, getVisibilityLabel)}
        textHelper={intl.formatMessage({ defaultMessage: 'Select who can see your email address.' })}
      />
      <SectionGroupSelect
        {...form.getSelectProps('phoneNumberVisibilityType')}
        label={intl.formatMessage({ defaultMessage: 'Phone Number Visibility' })}
        items={getSelectItems(intl, VISIBILITY_TYPES_ARRAY, getVisibilityLabel)}
        textHelper={intl.formatMessage({ defaultMessage: 'Select who can see your phone number.' })}
      />
      <SectionGroupSelect
        {...form.getSelectProps('bookingTitleVisibilityType')}
        label={intl.formatMessage({ defaultMessage: 'Bookings Title Visibility' })}
        items={getSelectItems(intl, VISIBILITY_TYPES_ARRAY_WITH_COMPANY, getVisibilityLabel)}
        textHelper={getBookingsTitleVisibilityDescriptionTranslated({
          intl,
          visibilityType: form.values.bookingTitleVisibilityType,
        })}
      />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalAccountPrivacy);
