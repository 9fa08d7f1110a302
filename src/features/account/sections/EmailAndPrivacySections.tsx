import { useIntl } from 'react-intl';
import { useSelectorUser, useSelectorUserEmail } from '@/data/selectors/user';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { ButtonFullAndroid } from '@/ui/rows/ButtonFullAndroid';
import { SectionGroup } from '@/ui/sections/SectionGroup';

export function EmailAndPrivacySections() {
  const intl = useIntl();
  const navigation = useNavigation();
  const email = useSelectorUserEmail();
  const user = useSelectorUser();

  const emailButton = (
    <ButtonFullAndroid
      iconLeftNameAndroid="email"
      label={intl.formatMessage({ defaultMessage: 'Email' })}
      isValueUserText
      value={email || intl.formatMessage({ defaultMessage: 'Not connected' })}
      onTap={() => navigation.navigate('ModalAccountEmailEdit')}
    />
  );
  const privacyButton = user && (
    <ButtonFullAndroid
      isSmallAndroid
      iconLeftNameAndroid="visibility"
      label={intl.formatMessage({ defaultMessage: 'Privacy' })}
      onTap={() => navigation.navigate('ModalAccountPrivacy', { userLoggedIn: user })}
    />
  );

  if (email)
    return (
      <SectionGroup>
        {emailButton}
        {privacyButton}
      </SectionGroup>
    );
  return (
    <>
      <SectionGroup footer={intl.formatMessage({ defaultMessage: 'Connect your email to login to your account.' })}>
        {emailButton}
      </SectionGroup>
      <SectionGroup>{privacyButton}</SectionGroup>
    </>
  );
}
