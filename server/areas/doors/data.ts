import type { KisiGroup } from '@/data/records/kisiGroup';
import type { KisiLock } from '@/data/records/kisiLock';
import type { SaltoksAccessGroup } from '@/data/records/saltoksAccessGroup';

/** A door, and where it is. */
interface Lock extends KisiLock {
  position?: { latitude: number; longitude: number };
}

interface DoorsData {
  locks: Lock[];
  kisiGroups: (KisiGroup & { organizationRef: string })[];
  saltoksAccessGroups: (SaltoksAccessGroup & { organizationRef: string })[];
}
declare module '../../data/data' {
  interface Data extends DoorsData {}
}

const organizationRef = 'harbor-pier';

export const createData = (): DoorsData => ({
  locks: [
    { id: 'lock-1', organizationRef, name: 'Main Entrance', isOnline: true },
    { id: 'lock-2', organizationRef, name: 'Third Floor', isOnline: true },
    {
      id: 'lock-3',
      organizationRef,
      name: 'Garage',
      isOnline: true,
      geofenceRestrictionEnabled: true,
      position: { latitude: 53.5438, longitude: 9.9943 },
    },
    { id: 'lock-4', organizationRef, name: 'Roof Terrace', isOnline: true, isLockedDown: true },
    { id: 'lock-5', organizationRef, name: 'Bicycle Cellar', isOnline: false },
  ],
  kisiGroups: [
    { id: 101, organizationRef, name: 'Members' },
    { id: 102, organizationRef, name: 'Offices on the third floor' },
  ],
  saltoksAccessGroups: [
    { id: 'salto-1', organizationRef, title: 'Lockers' },
    { id: 'salto-2', organizationRef, title: 'Meeting rooms' },
  ],
});
