import { rootChoice } from '@/ui/navigation/rootChoice';
import { RootDefaultNative } from './RootDefaultNative';
import { RootKiosk } from './RootKiosk';

/** Fills the screen with the normal app, or with the kiosk that an administrator has chosen. */
export function RootsNative() {
  const choice = rootChoice.useValue();
  return choice ? <RootKiosk {...choice} /> : <RootDefaultNative />;
}
