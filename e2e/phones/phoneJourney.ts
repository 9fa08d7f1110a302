import { readPhoneApp, type System } from '../../phoneSimulator/buildPhoneApp';
import { createPersistentState } from '../../phoneSimulator/PersistentState';
import { signIn } from '../../phoneSimulator/signIn';
import { type Phone, type PhoneOptions, startPhone } from '../../phoneSimulator/startPhone';
import { test as journey } from '../journey';

export { expect } from '@playwright/test';

export interface PhoneJourney {
  system: System;
  /** Starts the app on a phone, signed in if an email is given. Starting it with another phone's memory goes on there. */
  start: (options?: Partial<PhoneOptions> & { email?: string }) => Promise<Phone>;
}

/** Journeys on a phone of either system, with the server, the data and the people of those in the browser. */
export const test = journey.extend<PhoneJourney>({
  system: ['android', { option: true }],

  start: async ({ system, data, baseURL }, use) => {
    const phones: Phone[] = [];
    await use(async ({ email, memory = createPersistentState(), ...options } = {}) => {
      if (email) await signIn(email, memory, { address: baseURL!, data });
      const phone = await startPhone({ app: readPhoneApp(system), serverAddress: baseURL!, memory, ...options });
      phones.push(phone);
      await phone.settle();
      return phone;
    });
    for (const phone of phones) phone.turnOff();
  },
});
