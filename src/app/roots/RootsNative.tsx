import { type FunctionComponent, Suspense } from 'react';
import { kioskRoots } from '@/features/kiosks/routes';
import { useRootChoice } from '@/ui/navigation/rootChoice';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { RootDefaultNative } from './RootDefaultNative';

/** Fills the screen with the normal app, or with the kiosk that an administrator has chosen. */
export function RootsNative() {
  const choice = useRootChoice();
  if (!choice) return <RootDefaultNative />;
  const KioskRoot = kioskRoots[choice.name] as FunctionComponent<{ initialParams: object }>;
  return (
    <Suspense fallback={<PageBodyLoading />}>
      <KioskRoot initialParams={choice.passProps} />
    </Suspense>
  );
}
