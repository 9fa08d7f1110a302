import type { Settings } from '@/data/records/settings';
import { getWelcomeScreenStep } from '@/features/session/rules/welcomeSteps';
import { useOpenModal } from '@/ui/navigation/useOpenModal';

/**
 * Returns a function that opens the onboarding at the first missing step, and calls `onDone` afterwards. If no step is
 * missing, it calls `onDone` immediately.
 */
export function useOnboardingSteps() {
  const openModal = useOpenModal();

  return (settings: Settings, onDone?: () => void) => {
    const step = getWelcomeScreenStep(settings);
    if (!step || !settings.user) onDone?.();
    else
      openModal('ModalApplicationWelcome', {
        step,
        userLoggedIn: settings.user,
        ...(onDone && { pageCloseCallback: onDone }),
      });
  };
}
