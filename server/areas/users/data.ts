import type { Settings } from '@/data/records/settings';
import type { User } from '@/data/records/user';
import type { AddPicture } from '../../data/data';
import { getUserRef, type Person, people } from '../../data/people';
import { drawInitials } from '../../data/pictures';
import { createLocalDateGetter } from '../../data/sampleDates';

/** A user with the settings that only they can see. */
export interface Account extends Settings {
  userRef: string;
  email: string;
  user: User;
}

interface UsersData {
  accounts: Account[];
  /** `userRef` has blocked `blockedRef`. */
  blocks: { userRef: string; blockedRef: string }[];
}
declare module '../../data/data' {
  interface Data extends UsersData {}
}

export function createData(addPicture: AddPicture): UsersData {
  const joined = createLocalDateGetter('UTC')(-200, 9);
  const accounts = (Object.keys(people) as Person[]).map((person, index) => {
    const [name, surname, about] = people[person];
    const id = getUserRef(person);
    const email = `${person}@example.com`;
    return {
      userRef: id,
      email,
      locale: 'en',
      privacyConsentDate: joined,
      termsConsentDate: joined,
      hasProductSettingsEditPermission: id === getUserRef('anna'),
      user: {
        id,
        name,
        surname,
        about,
        email,
        phoneNumber: `+4940555${String(20_000 + index * 137)}`,
        photoKey: id,
        photoUrl: addPicture(id, drawInitials(name.charAt(0) + surname.charAt(0), index), id),
        createDate: joined,
        emailVisibilityType: 'members',
        phoneNumberVisibilityType: 'admins',
        bookingTitleVisibilityType: 'members',
      },
    };
  });
  return { accounts, blocks: [] };
}
