import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';
import { logGALoginEvent } from '@/data/analytics/appEvents';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchMembershipsMyGet } from '@/data/calls/fetchMembershipsMyGet';
import { fetchSettingsGet } from '@/data/calls/fetchSettingsGet';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import { useSelectorNetwork } from '@/data/selectors/network';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { getCodeValidateLoginBody, type SignInCredentials } from '@/features/session/rules/getCodeValidateLoginBody';
import { AuthStepCode } from '@/features/session/sections/AuthStepCode';
import { AuthStepEmail } from '@/features/session/sections/AuthStepEmail';
import { useOnboardingSteps } from '@/features/session/sections/useOnboardingSteps';
import { waitUntilActive } from '@/platform/appState';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { fetchAuthEmailCodeRequest } from '../api/fetchAuthEmailCodeRequest';
import { fetchAuthEmailCodeValidateAuth } from '../api/fetchAuthEmailCodeValidateAuth';

interface AuthParameters extends Omit<SignInCredentials, 'code'> {
  /** Called after signing in, to continue with the action that required it. */
  callbackOnAuthSuccess?: () => void;
}

/** Signs the user in with an emailed code, or with the credentials in a sign-in link. */
export default function ModalAuthPopup({ route }: ModalProps<AuthParameters | undefined>) {
  const { callbackOnAuthSuccess, ...link } = route.params ?? {};
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const openOnboarding = useOnboardingSteps();
  const { id: networkId, title } = useSelectorNetwork();
  const [typedEmail, setTypedEmail] = useState<string>();
  const email = typedEmail ?? link.email ?? '';
  const [authStepEmail, setAuthStepEmail] = useState(true);
  const [isSignedIn, setIsSignedIn] = useState(false);
  const signingIn = useRef<Promise<unknown>>(undefined);
  useTrackAmplitudePageOpenEvent('Auth Opened');

  const fetchCodeRequest = (typed: string) =>
    dispatch(fetchAuthEmailCodeRequest({ body: { email: typed, networkId } }));
  const signIn = (credentials: SignInCredentials) => {
    signingIn.current = dispatch(
      fetchAuthEmailCodeValidateAuth({
        body: getCodeValidateLoginBody({ ...credentials, locale: intl.locale, networkId }),
      }),
    );
    return signingIn.current;
  };

  // A sign-in link can also open while the dialog is open.
  const signInByLink = useLatestResponse(signIn, link.hash || link.token ? link : undefined);

  // In browsers, the link in the email opens another tab. `userRef` is set here as soon as the user has signed in
  // there.
  const userRef = useSelectorUserRef();

  // Before the dialog closes, fetch the user's settings and memberships, which the next screen needs.
  const user = useLatestResponse(
    async () => {
      // If the user has signed in in another tab, they finish their onboarding there before they return to this one.
      await waitUntilActive();
      const { payload: settings } = await dispatch(fetchSettingsGet());
      if (settings.userRef) await dispatch(fetchMembershipsMyGet({ userRef: settings.userRef }));
      return settings;
    },
    isSignedIn || signInByLink.response || userRef ? { isSignedIn: true } : undefined,
  );
  const finishSignIn = useEffectEvent((settings: NonNullable<typeof user.response>) => {
    signingIn.current = undefined;
    close();
    openOnboarding(settings, callbackOnAuthSuccess);
  });
  useEffect(() => {
    if (user.response) finishSignIn(user.response);
  }, [user.response]);

  // If the user closes the dialog while the code is being checked, they are signed in nevertheless: update the app.
  const finishSignInAfterClosing = useEffectEvent(async () => {
    if (!(await signingIn.current)) return;
    const { payload: settings } = await dispatch(fetchSettingsGet());
    openOnboarding(settings);
  });
  useEffect(() => () => void finishSignInAfterClosing().catch(() => undefined), []);

  const renderStep = () => {
    if (user.error) return <PageBodyError error={user.error} onRetry={user.reload} />;
    if (signInByLink.isLoading || user.isLoading || user.response) return <PageBodyLoading />;
    if (authStepEmail)
      return (
        <AuthStepEmail
          email={email}
          fetchCodeRequest={fetchCodeRequest}
          networkTitle={title}
          onAuthStepCodeSet={(typed) => {
            setTypedEmail(typed);
            setAuthStepEmail(false);
          }}
        />
      );
    return (
      <AuthStepCode
        email={email}
        fetchCodeRequest={fetchCodeRequest}
        fetchCodeValidateLogin={(code) => signIn({ code, email })}
        onSignedIn={() => {
          logGALoginEvent({ method: 'email' });
          setIsSignedIn(true);
        }}
        onAuthStepEmailSet={() => setAuthStepEmail(true)}
      />
    );
  };

  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({ defaultMessage: 'Log In to {title}' }, { title })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      <PageBodyScrollView contentContainerStyle={styles.content}>{renderStep()}</PageBodyScrollView>
    </>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
