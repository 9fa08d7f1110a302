import { createContext, type ReactNode, useContext, useState } from 'react';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';

/** What each of the kiosk roots is started with. */
export interface KioskParameters {
  RootRoomDisplayNative: { defaultOrganization: Organization; defaultRoom: Room };
  RootVisitorDisplayNative: {
    imageUrl?: string;
    organizationId: string;
    organizationVisitorsCheckOutEnabled: boolean;
    organizationVisitorsLeaveContactsEnabled: boolean;
  };
}

/** The kiosk that fills the screen in place of the normal app. */
export type RootChoice = {
  [Name in keyof KioskParameters]: { name: Name; passProps: KioskParameters[Name] };
}[keyof KioskParameters];

const ChoiceContext = createContext<RootChoice | null>(null);
const SetRootContext = createContext<(choice: RootChoice) => void>(() => undefined);

/**
 * Holds the choice for the life of the process. It stands above the error boundary: after a crash a tablet at a
 * reception shows its kiosk again, not the administrator's app.
 */
export function RootChoiceProvider({ children }: { children: ReactNode }) {
  const [choice, setRoot] = useState<RootChoice | null>(null);
  return (
    <SetRootContext value={setRoot}>
      <ChoiceContext value={choice}>{children}</ChoiceContext>
    </SetRootContext>
  );
}

export const useRootChoice = () => useContext(ChoiceContext);

/** Turns the device into a kiosk. There is no way back but a new start of the app. */
export const useSetRoot = () => useContext(SetRootContext);
