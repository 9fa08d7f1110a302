import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { createGlobalState } from '@/ui/device/createGlobalState';

/** Props of each kiosk. */
export interface KioskParameters {
  RootRoomDisplayNative: { defaultOrganization: Organization; defaultRoom: Room };
  RootVisitorDisplayNative: {
    imageUrl?: string;
    organizationId: string;
    organizationVisitorsCheckOutEnabled: boolean;
    organizationVisitorsLeaveContactsEnabled: boolean;
  };
}

/** A kiosk, which replaces the normal app. */
export type RootChoice = {
  [Name in keyof KioskParameters]: { name: Name; passProps: KioskParameters[Name] };
}[keyof KioskParameters];

/**
 * The current kiosk, or null in the normal app. Users can only leave a kiosk by restarting the app. Stored outside of
 * React, so that a tablet at a reception still shows the kiosk after a render error, or when Android recreates the
 * activity, and not the administrator's app.
 */
export const activeKiosk = createGlobalState<RootChoice | null>(null);
