import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { deepLinkSources } from '@/app/links/deepLinkSources';
import { getHrefOfDeepLink, subscribeToHrefs } from '@/app/links/incomingLinks';
import type { ApiError } from '@/data/api/apiError';
import { EXCEPTION_UNAUTHORIZED } from '@/data/api/exceptions';
import { SignedOutError } from '@/data/api/session';
import { fetchSessionUpdate } from '@/data/calls/fetchSessionUpdate';
import { fetchSettingsGet } from '@/data/calls/fetchSettingsGet';
import { verifySignOut } from '@/data/calls/verifySignOut';
import { useRetryOnError } from '@/data/hooks/useRetryOnError';
import { useSelectorUserRef } from '@/data/selectors/user';
import { FETCH_SETTINGS_GET_FAILURE } from '@/data/store/actions/session';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { getSignInLinkCredentials } from '@/features/session/rules/getSignInLinkCredentials';
import { useOnboardingSteps } from '@/features/session/sections/useOnboardingSteps';
import { device } from '@/platform/device';
import { broadcastToOtherTabs, subscribeToOtherTabs } from '@/platform/otherTabs';
import { AppStateListener } from '@/ui/device/AppStateListener';
import { useOpenModal } from '@/ui/navigation/useOpenModal';

/**
 * Fetches the signed-in user: at startup, when the app becomes active, when a link or push opens it, and when the user
 * changes in another browser tab, so that nobody acts as another user. Also handles sign-in links, and starts the
 * onboarding if it isn't finished.
 */
export function MiddlewareSettingGet() {
  const { locale } = useIntl();
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();
  const openOnboarding = useOnboardingSteps();
  const openModal = useOpenModal();

  /** Why the user could not be fetched, with the link that should open afterwards. */
  const [failure, setFailure] = useState<{ error: ApiError; href?: string }>();

  const refresh = async (href?: string): Promise<void> => {
    try {
      const { payload: settings } = await dispatch(fetchSettingsGet());
      setFailure(undefined);
      openOnboarding(settings);
      const { appVersion, osVersion: platformVersion } = device;
      fetchSessionUpdate({ appVersion, locale, platformVersion }).catch(() => undefined);
    } catch (thrown) {
      // Another request has detected that the session has expired. Check whether another user is signed in.
      if (thrown instanceof SignedOutError) return refresh(href);
      // Without a connection, continue with the stored user.
      dispatch(FETCH_SETTINGS_GET_FAILURE());
      const error = thrown as ApiError;
      setFailure({ error, href });
      if (error.type !== EXCEPTION_UNAUTHORIZED) return;
      const credentials = getSignInLinkCredentials(href);
      if (credentials) openModal('ModalAuthPopup', credentials);
    }
  };

  const refreshFor = useEffectEvent(refresh);
  useEffect(() => {
    deepLinkSources.getInitialLink().then(
      (link) => refreshFor(getHrefOfDeepLink(link)),
      () => refreshFor(),
    );
    return subscribeToHrefs(deepLinkSources, (href) => refreshFor(href));
  }, []);

  const hasSignedOut = useAppSelector(({ settingsReducers }) => settingsReducers.hasSignedOut);
  const viewer = userRef ?? (hasSignedOut ? null : undefined);
  useEffect(() => broadcastToOtherTabs(viewer), [viewer]);
  const handleSignInChange = useEffectEvent((signedIn: typeof viewer) => {
    if (signedIn === viewer) return;
    if (signedIn === null) dispatch(verifySignOut());
    // New users finish their onboarding in the tab where they have signed in.
    else dispatch(fetchSettingsGet()).catch(() => undefined);
  });
  useEffect(() => subscribeToOtherTabs((signedIn) => handleSignInChange(signedIn)), []);

  useRetryOnError(() => refresh(failure?.href), failure?.error);

  return <AppStateListener onAppStateActive={refresh} />;
}
