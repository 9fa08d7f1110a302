import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import type { User } from '@/data/records/user';
import { useSelectorUserEmail } from '@/data/selectors/user';
import { ProfileAbout } from '@/features/session/sections/ProfileAbout';
import { ProfilePhotoAndNames } from '@/features/session/sections/ProfilePhotoAndNames';
import { useProfileForm } from '@/features/session/sections/useProfileForm';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton, getModalSaveButton } from '@/ui/headers/headerButtons';
import { SectionGroupInputPhoneNumber } from '@/ui/inputs/SectionGroupInputPhoneNumber';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';

/** The user's own profile. */
function ModalAccountEdit({ route }: ModalProps<{ userLoggedIn: User }>) {
  const intl = useIntl();
  const close = useCloseScreen();
  const email = useSelectorUserEmail();
  const profile = useProfileForm(route.params.userLoggedIn, close);
  const { form, save, isSubmitting } = profile;
  useTrackAmplitudePageOpenEvent('Account Edit Opened');

  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({ defaultMessage: 'Name, Phone Number, About' })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
        rightButtons={[getModalSaveButton({ intl, enabled: form.isValid && !isSubmitting, onTap: save })]}
      />
      <PageBodyScrollView>
        <ProfilePhotoAndNames {...profile} />
        <ProfileAbout {...profile} />
        <SectionGroupInputPhoneNumber {...form.field('phoneNumber')} />
        <SectionGroup
          footer={intl.formatMessage(
            { defaultMessage: 'Change the email on {privacyAndSecurity} page.' },
            { privacyAndSecurity: intl.formatMessage({ defaultMessage: 'Privacy and Security' }) },
          )}
        >
          <ListItemLabelValue
            iconLeftNameAndroid="email"
            label={intl.formatMessage({ defaultMessage: 'Email' })}
            value={email}
          />
        </SectionGroup>
      </PageBodyScrollView>
    </>
  );
}

export default withMiddlewareLoginRequired(ModalAccountEdit);
