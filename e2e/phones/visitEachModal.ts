import { TABS } from '@/ui/navigation/pages';
import type { Phone } from '../../phoneSimulator/startPhone';
import type { Data } from '../../server/data/data';
import { findNavigations, type Navigation } from './findNavigations';
import { createModalParameters } from './modalParameters';

/**
 * Calls `visit` for each modal screen of the app, and closes the screen afterwards. Returns the number of modal
 * screens.
 */
export async function visitEachModal(
  phone: Phone,
  { data, email }: { data: Data; email?: string },
  visit: (name: string, open: () => void) => Promise<void>,
): Promise<number> {
  const opened = new Set<string>();
  const modalParameters = phone.copyToRealm(createModalParameters(data, email)) as Record<string, object>;
  for (const { home } of Object.values(TABS)) {
    phone.follow(`workspace:/${home}`);
    await phone.settle();
    for (const navigation of findNavigations(phone))
      for (const modal of getModalNames(navigation).filter((name) => !opened.has(name))) {
        opened.add(modal);
        // Some modal screens are only for signed-in users.
        if (!email && 'userLoggedIn' in (modalParameters[modal] ?? {})) continue;
        await visit(modal, () => navigation.navigate(modal, modalParameters[modal]));
        navigation.goBack();
        await phone.settle();
      }
  }
  return opened.size;
}

/** Returns an empty list if the navigator has been unmounted. */
const getModalNames = ({ getState }: Navigation) =>
  getState()?.routeNames.filter((name) => name.startsWith('Modal')) ?? [];
