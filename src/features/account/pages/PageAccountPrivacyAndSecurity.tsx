import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchSettingsGet } from '@/data/calls/fetchSettingsGet';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorUserRef } from '@/data/selectors/user';
import { DeleteAccountSection } from '@/features/account/sections/DeleteAccountSection';
import { EmailAndPrivacySections } from '@/features/account/sections/EmailAndPrivacySections';
import { OtherSessionsSection } from '@/features/account/sections/OtherSessionsSection';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyLoginRequired } from '@/ui/pages/PageBodyLoginRequired';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';

export default function PageAccountPrivacyAndSecurity() {
  const intl = useIntl();
  const userRef = useSelectorUserRef();
  useTrackAmplitudePageOpenEvent('Account Privacy and Security Opened');
  useLoad(fetchSettingsGet, undefined);

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Privacy and Security' })} />
      {userRef ? (
        <PageBodyScrollView>
          <EmailAndPrivacySections />
          <OtherSessionsSection />
          <DeleteAccountSection userRef={userRef} />
        </PageBodyScrollView>
      ) : (
        <PageBodyLoginRequired />
      )}
    </>
  );
}
