import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { getHref, subscribeToHrefs } from '@/app/links/incomingLinks';
import { linkSources } from '@/app/links/linkSources';
import type { ApiError } from '@/data/api/apiError';
import { EXCEPTION_UNAUTHORIZED } from '@/data/api/exceptions';
import { UserGoneError } from '@/data/api/session';
import { confirmSignOut } from '@/data/calls/confirmSignOut';
import { fetchSessionUpdate } from '@/data/calls/fetchSessionUpdate';
import { fetchSettingsGet } from '@/data/calls/fetchSettingsGet';
import { useAskAgain } from '@/data/hooks/useAskAgain';
import { useSelectorUserRef } from '@/data/selectors/user';
import { FETCH_SETTINGS_GET_FAILURE } from '@/data/store/actions/session';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { getSignInLinkProof } from '@/features/session/rules/getSignInLinkProof';
import { useFirstSteps } from '@/features/session/sections/useFirstSteps';
import { device } from '@/platform/device';
import { subscribeToOtherPages, tellOtherPages } from '@/platform/otherPages';
import { AppStateListener } from '@/ui/device/AppStateListener';
import { useOpenModal } from '@/ui/navigation/useOpenModal';

/**
 * Finds out who is signed in: at start, whenever the app comes to the front, when a link arrives or a push is tapped, and
 * when that has changed in another page of the browser: nobody may act in the name of somebody else.
 * The link may be one that signs in, and the page that opens takes the place of first steps that are still to be done.
 */
export function MiddlewareSettingGet() {
  const { locale } = useIntl();
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();
  const startFirstSteps = useFirstSteps();
  const openModal = useOpenModal();

  /** Why it is not known who came by this link, or without one. */
  const [failure, setFailure] = useState<{ error: ApiError; href?: string }>();

  const refresh = async (href?: string): Promise<void> => {
    try {
      const { payload: settings } = await dispatch(fetchSettingsGet());
      setFailure(undefined);
      startFirstSteps(settings);
      const { appVersion, osVersion: platformVersion } = device;
      fetchSessionUpdate({ appVersion, locale, platformVersion }).catch(() => undefined);
    } catch (thrown) {
      // Another call has found the session ended: is somebody else signed in?
      if (thrown instanceof UserGoneError) return refresh(href);
      // Without a connection the app goes on with what it knows.
      dispatch(FETCH_SETTINGS_GET_FAILURE());
      const error = thrown as ApiError;
      setFailure({ error, href });
      if (error.type !== EXCEPTION_UNAUTHORIZED) return;
      const proof = getSignInLinkProof(href);
      if (proof) openModal('ModalAuthPopup', proof);
    }
  };

  const refreshFor = useEffectEvent(refresh);
  useEffect(() => {
    linkSources.getInitialLink().then(
      (link) => refreshFor(getHref(link)),
      () => refreshFor(),
    );
    return subscribeToHrefs(linkSources, (href) => refreshFor(href));
  }, []);

  const hasSignedOut = useAppSelector(({ settingsReducers }) => settingsReducers.hasSignedOut);
  const viewer = userRef ?? (hasSignedOut ? null : undefined);
  useEffect(() => tellOtherPages(viewer), [viewer]);
  const hear = useEffectEvent((signedIn: typeof viewer) => {
    if (signedIn === viewer) return;
    if (signedIn === null) dispatch(confirmSignOut());
    // Whoever is new takes their first steps where they have signed in.
    else dispatch(fetchSettingsGet()).catch(() => undefined);
  });
  useEffect(() => subscribeToOtherPages((signedIn) => hear(signedIn)), []);

  useAskAgain(() => refresh(failure?.href), failure?.error);

  return <AppStateListener onAppStateActive={refresh} />;
}
