import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import type { User } from '@/data/records/user';
import { useSelectorNetwork } from '@/data/selectors/network';
import { useSelectorOrganizationsMy } from '@/data/selectors/organizations';
import { SETTINGS_ONBOARDING_SUCCESS } from '@/data/store/actions/session';
import { useAppDispatch } from '@/data/store/hooks';
import {
  STEP_2_PRIVACY,
  STEP_3_PROFILE,
  STEP_4_TERMS,
  STEP_5_DONE,
  type WelcomeStep,
} from '@/features/session/rules/welcomeSteps';
import { WelcomeStepBody } from '@/features/session/sections/WelcomeStepBody';
import { WelcomeStepPrivacy } from '@/features/session/sections/WelcomeStepPrivacy';
import { WelcomeStepProfile } from '@/features/session/sections/WelcomeStepProfile';
import { WelcomeStepTerms } from '@/features/session/sections/WelcomeStepTerms';
import { useAnnouncement } from '@/ui/device/useAnnouncement';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';
import { NetworkIcon } from '@/ui/images/NetworkIcon';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { DoubleTapGuard } from '@/ui/pages/DoubleTapGuard';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';

interface WelcomeParameters {
  step: WelcomeStep;
  userLoggedIn: User;
  /** Called after onboarding, to continue with the action that required signing in. */
  pageCloseCallback?: () => void;
}

/** Onboarding of new users: consents and profile. Users can't close it before the last step. */
function ModalApplicationWelcome({ route }: ModalProps<WelcomeParameters>) {
  const { userLoggedIn, pageCloseCallback } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const { title: networkTitle } = useSelectorNetwork();
  const hasInformation = useSelectorOrganizationsMy().some(({ organizationIsActive }) => organizationIsActive);
  const [step, setStep] = useState(route.params.step);
  useTrackAmplitudePageOpenEvent('Welcome Opened');
  const title =
    step === STEP_3_PROFILE ? intl.formatMessage({ defaultMessage: 'Name, Phone Number, About' }) : undefined;
  useAnnouncement(title);

  const finish = () => {
    close();
    dispatch(SETTINGS_ONBOARDING_SUCCESS());
    requestAnimationFrame(() => pageCloseCallback?.());
  };

  const renderStep = () => {
    switch (step) {
      case STEP_2_PRIVACY:
        return <WelcomeStepPrivacy onDone={() => setStep(STEP_3_PROFILE)} />;
      case STEP_3_PROFILE:
        return <WelcomeStepProfile userLoggedIn={userLoggedIn} onDone={() => setStep(STEP_4_TERMS)} />;
      case STEP_4_TERMS:
        return <WelcomeStepTerms onDone={() => setStep(STEP_5_DONE)} />;
      case STEP_5_DONE:
        return (
          <WelcomeStepBody
            image={<MaterialIconPrimary name="check-circle" size={60} />}
            largeTitle={intl.formatMessage({ defaultMessage: "You're All Set" })}
            paragraphs={[
              hasInformation
                ? intl.formatMessage({
                    defaultMessage:
                      'Look around the app and let us know if you have any questions. You can find our contacts and guides on the Information page.',
                  })
                : intl.formatMessage({
                    defaultMessage: 'Look around the app and let us know if you have any questions.',
                  }),
            ]}
            buttonLabel={intl.formatMessage({ defaultMessage: 'Done' })}
            onTap={finish}
          />
        );
      default:
        return (
          <WelcomeStepBody
            image={<NetworkIcon />}
            largeTitle={intl.formatMessage({ defaultMessage: 'Welcome to {networkTitle}' }, { networkTitle })}
            paragraphs={[
              intl.formatMessage({
                defaultMessage:
                  'This app allows you to discover and get our products and services, participate in the community, and much more.',
              }),
              intl.formatMessage({ defaultMessage: "We'll walk you through a few simple steps to get started." }),
            ]}
            buttonLabel={intl.formatMessage({ defaultMessage: 'Continue' })}
            onTap={() => setStep(STEP_2_PRIVACY)}
          />
        );
    }
  };

  return (
    <PageBodySafeAreaViewColumn edges={['bottom']}>
      <HeaderForModals titleText={title} />
      <DoubleTapGuard key={step}>{renderStep()}</DoubleTapGuard>
    </PageBodySafeAreaViewColumn>
  );
}

export default withMiddlewareLoginRequired(ModalApplicationWelcome);
