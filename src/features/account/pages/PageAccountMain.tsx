import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { fetchSettingsGet } from '@/data/calls/fetchSettingsGet';
import { verifySignOut } from '@/data/calls/verifySignOut';
import { useSelectorUser, useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { AccountBody } from '@/features/account/sections/AccountBody';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyLoginRequired } from '@/ui/pages/PageBodyLoginRequired';
import { fetchAccountLogout } from '../api/fetchAccountLogout';

export default function PageAccountMain() {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();
  const user = useSelectorUser();

  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    trackAmplitudeEvent('Account Opened');
    // Ignore errors, because the page shows the stored user.
    dispatch(fetchSettingsGet()).catch(() => undefined);
  }, [isFocused]);

  const logOut = {
    label: intl.formatMessage({ defaultMessage: 'Log out' }),
    showInContextMenu: true,
    // The response may be lost after the server has ended the session, so check whether the user is still signed in.
    onTap: () => dispatch(fetchAccountLogout()).catch(() => dispatch(verifySignOut())),
  };

  const renderBody = () => {
    if (user) return <AccountBody user={user} />;
    if (userRef) return <PageBodyLoading />;
    return (
      <PageBodyLoginRequired
        image={<MaterialIconPrimary name="account-circle" size={60} />}
        title={intl.formatMessage({ defaultMessage: 'Your Account' })}
        text={intl.formatMessage({ defaultMessage: 'Log in to create or manage your account.' })}
      />
    );
  };

  return (
    <>
      <HeaderForPages rightButtons={userRef ? [logOut] : []} />
      {renderBody()}
    </>
  );
}
