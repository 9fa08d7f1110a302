import { useState } from 'react';
import { useIntl } from 'react-intl';
import { getVisibilityLabel } from '@/data/helpers/visibilityLabels';
import { useSubmit } from '@/data/hooks/useSubmit';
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
} from '@/features/account/rules/profileVisibility';
import { fetchSettingsUserUpdate } from '@/features/session/api/fetchSettingsUserUpdate';
import { useUserLoggedIn } from '@/features/session/sections/useUserLoggedIn';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton, getModalSaveButton } from '@/ui/headers/headerButtons';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';

/** Who may see what of the user. */
function ModalAccountPrivacy({ route }: ModalProps<{ userLoggedIn: User }>) {
  const userLoggedIn = useUserLoggedIn(route.params.userLoggedIn);
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const [choices, setChoices] = useState({
    profileInBookingsVisibility: userLoggedIn.profileInBookingsVisibility || USER_PROFILE_IN_BOOKINGS_VISIBILITY_BRANCH,
    emailVisibilityType: userLoggedIn.emailVisibilityType,
    phoneNumberVisibilityType: userLoggedIn.phoneNumberVisibilityType,
    bookingTitleVisibilityType: userLoggedIn.bookingTitleVisibilityType || VISIBILITY_TYPE_MEMBERS,
  });
  const { submit, isSubmitting } = useSubmit(
    () => dispatch(fetchSettingsUserUpdate({ user: { ...userLoggedIn, ...choices } })),
    { onSuccess: close },
  );

  const field = (name: keyof typeof choices) => ({
    selected: choices[name],
    onChange: (choice: string) => setChoices((current) => ({ ...current, [name]: choice })),
  });
  const getItems = (types: readonly string[], getLabel = getVisibilityLabel) =>
    types.map((type) => ({ key: type, value: type, label: getLabel(intl, type) ?? '' }));

  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({ defaultMessage: 'Privacy' })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
        rightButtons={[getModalSaveButton({ intl, enabled: !isSubmitting, onTap: submit })]}
      />
      <PageBodyScrollView>
        <SectionGroupSelect
          {...field('profileInBookingsVisibility')}
          label={intl.formatMessage({ defaultMessage: 'Name Visibility' })}
          items={getItems(USER_NAME_VISIBILITIES, (_, visibilityType) =>
            getUserNameVisibilityTranslated({ intl, visibilityType }),
          )}
          textHelper={getUserNameVisibilityDescriptionTranslated({
            intl,
            visibilityType: choices.profileInBookingsVisibility,
          })}
        />
        <SectionGroupSelect
          {...field('emailVisibilityType')}
          label={intl.formatMessage({ defaultMessage: 'Email Visibility' })}
          items={getItems(VISIBILITY_TYPES_ARRAY)}
          textHelper={intl.formatMessage({ defaultMessage: 'Select who can see your email address.' })}
        />
        <SectionGroupSelect
          {...field('phoneNumberVisibilityType')}
          label={intl.formatMessage({ defaultMessage: 'Phone Number Visibility' })}
          items={getItems(VISIBILITY_TYPES_ARRAY)}
          textHelper={intl.formatMessage({ defaultMessage: 'Select who can see your phone number.' })}
        />
        <SectionGroupSelect
          {...field('bookingTitleVisibilityType')}
          label={intl.formatMessage({ defaultMessage: 'Bookings Title Visibility' })}
          items={getItems(VISIBILITY_TYPES_ARRAY_WITH_COMPANY)}
          textHelper={getBookingsTitleVisibilityDescriptionTranslated({
            intl,
            visibilityType: choices.bookingTitleVisibilityType,
          })}
        />
      </PageBodyScrollView>
    </>
  );
}

export default withMiddlewareLoginRequired(ModalAccountPrivacy);
