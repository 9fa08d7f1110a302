import { useIntl } from 'react-intl';
import { logGAShareEvent } from '@/data/analytics/appEvents';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { fetchOrganizationsGet } from '@/data/calls/fetchOrganizationsGet';
import { useLoad } from '@/data/hooks/useLoad';
import type { User } from '@/data/records/user';
import { useSelectorNetwork } from '@/data/selectors/network';
import { selectOrganizations } from '@/data/selectors/organizations';
import { useSelectorUserEmail } from '@/data/selectors/user';
import { useAppSelector } from '@/data/store/hooks';
import { formatUserName } from '@/data/texts/names';
import { device } from '@/platform/device';
import { ButtonExternalWrapper } from '@/ui/buttons/ButtonExternalWrapper';
import { ButtonFilledTonalAndroid } from '@/ui/buttons/ButtonFilledTonalAndroid';
import { share } from '@/ui/device/share';
import { UserPhotoWithShadow } from '@/ui/images/UserPhotoWithShadow';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { openURLEmbedded } from '@/ui/navigation/openURL';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { ButtonFullAndroid } from '@/ui/rows/ButtonFullAndroid';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionLoadStatus } from '@/ui/sections/SectionLoadStatus';
import { TitleLabelValue } from '@/ui/text/TitleLabelValue';
import { ButtonFullLanguage } from './ButtonFullLanguage';
import { UserHistoryButtons } from './UserHistoryButtons';

/** The signed-in user, with links to their profile, bookings, orders and settings. */
export function AccountBody({ user }: { user: User }) {
  const intl = useIntl();
  const navigation = useNavigation();
  const network = useSelectorNetwork();
  const organizationsLoad = useLoad(fetchOrganizationsGet, { networkRef: network.id });
  const organizations = useAppSelector(selectOrganizations);
  const email = useSelectorUserEmail();
  const name = formatUserName(user) ?? '';

  const shareApp = () => {
    trackAmplitudeEvent('Account Share App Tapped');
    logGAShareEvent({ content_type: 'url', item_id: '', method: '' });
    share({ url: network.domain });
  };

  return (
    <PageBodyScrollView>
      <UserPhotoWithShadow url={user.photoUrl} label={name} />
      <TitleLabelValue label={name} value={email} />
      <SectionGroup>
        <ButtonFullAndroid
          isSmallAndroid
          iconLeftNameAndroid="account-circle"
          label={intl.formatMessage({ defaultMessage: 'Name, Phone Number, About' })}
          onTap={() => navigation.navigate('ModalAccountEdit', { userLoggedIn: user })}
        />
        {organizations.length === 0 && <SectionLoadStatus load={organizationsLoad} />}
        <UserHistoryButtons
          organizations={organizations}
          getHref={(history) => getPageLink(`/suite/account/${history}`)}
        />
      </SectionGroup>
      <SectionGroup>
        <ButtonFullLanguage />
        <ButtonFullAndroid
          isSmallAndroid
          iconLeftNameAndroid="verified-user"
          label={intl.formatMessage({ defaultMessage: 'Privacy and Security' })}
          href="/suite/account/security"
        />
      </SectionGroup>
      <SectionGroup>
        <ButtonFullAndroid
          isSmallAndroid
          iconLeftNameAndroid="policy"
          label={intl.formatMessage({ defaultMessage: 'Privacy Policy' })}
          onTap={() => openURLEmbedded(`${network.domain}/privacy`)}
        />
        <ButtonFullAndroid
          isSmallAndroid
          iconLeftNameAndroid="article"
          label={intl.formatMessage({ defaultMessage: 'Terms of Use' })}
          onTap={() => openURLEmbedded(`${network.domain}/terms`)}
        />
      </SectionGroup>
      <SectionGroup
        footer={intl.formatMessage(
          { id: 'suite-page-account-main-version', defaultMessage: 'Version {version}' },
          { version: `${device.appVersion} (${device.buildNumber})` },
        )}
      >
        <ButtonExternalWrapper>
          <ButtonFilledTonalAndroid
            label={intl.formatMessage({ defaultMessage: 'Share {appTitle}' }, { appTitle: network.title })}
            onTap={shareApp}
          />
        </ButtonExternalWrapper>
      </SectionGroup>
    </PageBodyScrollView>
  );
}
