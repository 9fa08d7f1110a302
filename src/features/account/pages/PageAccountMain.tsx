import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { fetchSettingsGet } from '@/data/calls/fetchSettingsGet';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { useSelectorUser, useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { AccountBody } from '@/features/account/sections/AccountBody';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyLoginRequired } from '@/ui/pages/PageBodyLoginRequired';
import { logOut } from '../api/logOut';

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

  const hasUnsaved = useAppSelector(
    ({ draftsReducers: { drafts, fields } }) => fields.length > 0 || drafts.some(({ isEmpty }) => !isEmpty),
  );
  const { submit, isSubmitting } = useConfirmedSubmit(
    () =>
      hasUnsaved
        ? {
            title: intl.formatMessage({ defaultMessage: 'Log Out' }),
            text: intl.formatMessage({
              defaultMessage: 'Some changes or texts are not saved yet. They will be lost if you log out.',
            }),
          }
        : undefined,
    () => dispatch(logOut()),
  );
  const logOutButton = {
    label: intl.formatMessage({ defaultMessage: 'Log out' }),
    showInContextMenu: true,
    enabled: !isSubmitting,
    onTap: submit,
  };

  const renderBody = () => {
    if (user && !isSubmitting) return <AccountBody user={user} />;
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
      <HeaderForPages rightButtons={userRef ? [logOutButton] : []} />
      {renderBody()}
    </>
  );
}
