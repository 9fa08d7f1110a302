import type { Settings } from '@/data/records/settings';
import { getWelcomeScreenStep } from '@/features/session/rules/welcomeSteps';
import { useOpenModal } from '@/ui/navigation/useOpenModal';

/** Leads a signed-in person through the first steps that are left, then on with `onDone`: what they came to do. */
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
