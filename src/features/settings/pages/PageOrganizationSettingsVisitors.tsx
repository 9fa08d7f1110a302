import { useIntl } from 'react-intl';
import { Text } from 'react-native';
import { useSelectorNetwork } from '@/data/selectors/network';
import { openURLAutoLogin } from '@/features/session/openURLAutoLogin';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { SettingSwitch } from '../sections/SettingSwitch';
import { SettingsPage } from '../sections/SettingsPage';
import { VisibilitySetting } from '../sections/VisibilitySetting';

export default function PageOrganizationSettingsVisitors() {
  const intl = useIntl();
  const { androidPackageName, id: networkId, iosAppStoreId } = useSelectorNetwork();

  /** Adds where to find the visitor display, unless the network has its own mobile apps. */
  const withDisplayNotice = (text: string) => {
    if (iosAppStoreId || androidPackageName) return text;
    const notice = intl.formatMessage(
      { defaultMessage: 'The visitor display can be accessed through the {mobileApps}.' },
      {
        mobileApps: (
          <ActionLinkPrimary key="link" onTap={() => openURLAutoLogin(`/networks/${networkId}/mobile-apps`)}>
            {intl.formatMessage({ defaultMessage: 'mobile apps' })}
          </ActionLinkPrimary>
        ),
      },
    );
    return (
      <Text>
        {text} {notice}
      </Text>
    );
  };

  return (
    <SettingsPage
      title={intl.formatMessage({ defaultMessage: 'Visitors' })}
      feature={{
        field: 'visitorsEnabled',
        iconLeftNameAndroid: 'badge',
        textHelper: withDisplayNotice(
          `${intl.formatMessage({ defaultMessage: 'Users can preregister and approve visits.' })} ${intl.formatMessage({
            defaultMessage: 'Guests can check in on a visitor display to notify hosts of the arrival.',
          })}`,
        ),
      }}
    >
      <VisibilitySetting field="visitorsVisibilityType" isForMembers />
      <SettingSwitch
        field="visitorsCheckOutEnabled"
        label={intl.formatMessage({ id: 'check-out-visit-switch', defaultMessage: 'Check Out' })}
        textHelper={withDisplayNotice(
          intl.formatMessage({ defaultMessage: 'Guests can check out using the visitor display.' }),
        )}
      />
      <SettingSwitch
        field="visitorsLeaveContactsEnabled"
        label={intl.formatMessage({ id: 'leave-contacts-switch', defaultMessage: 'Leave Contacts' })}
        textHelper={withDisplayNotice(
          intl.formatMessage({
            defaultMessage: 'People can leave their contact information using the visitor display.',
          }),
        )}
      />
    </SettingsPage>
  );
}
