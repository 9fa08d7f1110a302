import { activeKiosk } from '@/ui/navigation/activeKiosk';
import { RootDefaultNative } from './RootDefaultNative';
import { RootKiosk } from './RootKiosk';

/** Renders the normal app, or the kiosk that an administrator has started. */
export function RootsNative() {
  const choice = activeKiosk.useValue();
  return choice ? <RootKiosk {...choice} /> : <RootDefaultNative />;
}
