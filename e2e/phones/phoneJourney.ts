import { type Platform, readPhoneApp } from '../../phoneSimulator/buildPhoneApp';
import { createPersistentState } from '../../phoneSimulator/PersistentState';
import { signIn } from '../../phoneSimulator/signIn';
import { type Phone, type PhoneOptions, startPhone } from '../../phoneSimulator/startPhone';
import { test as journey } from '../journey';

export { expect } from '@playwright/test';

export interface PhoneFixtures {
  platform: Platform;
  /**
   * Starts the app on a simulated phone, signed in if an email is given. Pass the memory of another phone to restart
   * that phone.
   */
  start: (options?: Partial<PhoneOptions> & { email?: string }) => Promise<Phone>;
}

/** Fixtures for tests on simulated phones, with the same server, data and users as in the browser tests. */
export const test = journey.extend<PhoneFixtures>({
  platform: ['android', { option: true }],

  start: async ({ platform, data, baseURL }, use) => {
    const phones: Phone[] = [];
    await use(async ({ email, memory = createPersistentState(), ...options } = {}) => {
      if (email) await signIn(email, memory, { address: baseURL!, data });
      const phone = await startPhone({ app: readPhoneApp(platform), serverAddress: baseURL!, memory, ...options });
      phones.push(phone);
      await phone.settle();
      return phone;
    });
    for (const phone of phones) phone.turnOff();
  },
});
