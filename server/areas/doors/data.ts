import type { KisiGroup } from '@/data/records/kisiGroup';
import type { KisiLock } from '@/data/records/kisiLock';
import type { SaltoksAccessGroup } from '@/data/records/saltoksAccessGroup';

interface Lock extends KisiLock {
  /** Id of the place in Kisi. */
  placeId: number;
  position?: { latitude: number; longitude: number };
}

interface DoorsData {
  locks: Lock[];
  kisiGroups: (KisiGroup & { organizationRef: string })[];
  saltoksAccessGroups: (SaltoksAccessGroup & { organizationRef: string; siteId: string })[];
}
declare module '../../data/data' {
  interface Data extends DoorsData {}
}

const organizationRef = 'harbor-pier';

export const createData = (): DoorsData => ({
  locks: [
    { id: 'lock-1', organizationRef, placeId: 12, name: 'Main Entrance', isOnline: true },
    { id: 'lock-2', organizationRef, placeId: 12, name: 'Third Floor', isOnline: true },
    {
      id: 'lock-3',
      organizationRef,
      placeId: 12,
      name: 'Garage',
      isOnline: true,
      geofenceRestrictionEnabled: true,
      position: { latitude: 53.5438, longitude: 9.9943 },
    },
    { id: 'lock-4', organizationRef, placeId: 12, name: 'Roof Terrace', isOnline: true, isLockedDown: true },
    { id: 'lock-5', organizationRef, placeId: 7, name: 'Bicycle Cellar', isOnline: false },
  ],
  kisiGroups: [
    { id: 101, organizationRef, name: 'Members' },
    { id: 102, organizationRef, name: 'Offices on the third floor' },
  ],
  saltoksAccessGroups: [
    { id: 'salto-1', organizationRef, siteId: 'salto-site-1', title: 'Lockers' },
    { id: 'salto-2', organizationRef, siteId: 'salto-site-1', title: 'Meeting rooms' },
    { id: 'salto-3', organizationRef, siteId: 'salto-site-2', title: 'Warehouse gate' },
  ],
});
