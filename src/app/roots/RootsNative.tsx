import { rootChoice } from '@/ui/navigation/rootChoice';
import { RootDefaultNative } from './RootDefaultNative';
import { RootKiosk } from './RootKiosk';

/** Renders the normal app, or the kiosk that an administrator has started. */
export function RootsNative() {
  const choice = rootChoice.useValue();
  return choice ? <RootKiosk {...choice} /> : <RootDefaultNative />;
}
