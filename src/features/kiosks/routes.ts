import type { FunctionComponent } from 'react';
import { PageBodyNotAvailable } from '@/ui/navigation/placeholder';
import type { KioskParameters } from '@/ui/navigation/rootChoice';

type KioskRoots = { [Name in keyof KioskParameters]: FunctionComponent<{ initialParams: KioskParameters[Name] }> };

/** The roots that replace the normal app on a tablet, by the name that `useSetRoot` takes. */
export const kioskRoots: KioskRoots = {
  RootRoomDisplayNative: PageBodyNotAvailable,
  RootVisitorDisplayNative: PageBodyNotAvailable,
};
