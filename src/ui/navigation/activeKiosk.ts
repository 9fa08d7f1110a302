import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { createGlobalState } from '@/ui/device/createGlobalState';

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

/**
 * Null for the normal app. There is no way back from a kiosk but a new start of the app: after a crash, or when Android
 * makes the app's window anew, a tablet at a reception shows it again, not the administrator's app.
 */
export const activeKiosk = createGlobalState<RootChoice | null>(null);
