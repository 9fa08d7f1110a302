import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import type { User } from '@/data/records/user';
import { useSelectorUserEmail } from '@/data/selectors/user';
import { ProfileAbout } from '@/features/session/sections/ProfileAbout';
import { ProfilePhotoAndNames } from '@/features/session/sections/ProfilePhotoAndNames';
import { useProfileForm } from '@/features/session/sections/useProfileForm';
import { SectionGroupInputPhoneNumber } from '@/ui/inputs/SectionGroupInputPhoneNumber';
import { ModalForm } from '@/ui/modals/ModalForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';

/** Edits the signed-in user's profile. */
function ModalAccountEdit({ route }: ModalProps<{ userLoggedIn: User }>) {
  const intl = useIntl();
  const email = useSelectorUserEmail();
  const profile = useProfileForm(route.params.userLoggedIn, useCloseScreen());
  useTrackAmplitudePageOpenEvent('Account Edit Opened');

  return (
    <ModalForm title={intl.formatMessage({ defaultMessage: 'Name, Phone Number, About' })} {...profile}>
      <ProfilePhotoAndNames {...profile} />
      <ProfileAbout {...profile} />
      <SectionGroupInputPhoneNumber {...profile.form.getFieldProps('phoneNumber')} />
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
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalAccountEdit);
