import { useRootChoice } from '@/ui/navigation/rootChoice';
import { RootDefaultNative } from './RootDefaultNative';
import { RootKiosk } from './RootKiosk';

/** Fills the screen with the normal app, or with the kiosk that an administrator has chosen. */
export function RootsNative() {
  const choice = useRootChoice();
  return choice ? <RootKiosk {...choice} /> : <RootDefaultNative />;
}
