import { type Dispatch, type SetStateAction, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import type { ApiError } from '@/data/api/apiError';
import { EXCEPTION_CHANGED_MEANWHILE } from '@/data/api/exceptions';
import { getEdited } from '@/data/helpers/edits';
import { alertFailure } from '@/data/helpers/errors';
import type { IntegrationAccount } from '@/data/records/integrationAccount';

type Changes = Partial<IntegrationAccount>;

interface AccountSavesOptions {
  setAccount: Dispatch<SetStateAction<IntegrationAccount | undefined>>;
  /** Gives the account as the server has it now. */
  fetch: () => Promise<IntegrationAccount>;
  /** Sends one switch. */
  patch: (change: Changes) => Promise<void>;
  /** Sends options that have changed, and gives the same. */
  update: (changes: Changes) => Promise<IntegrationAccount>;
}

/** Options that change within this time, in milliseconds, are sent together. */
export const SAVE_DELAY = 200;

/**
 * Saves what people change in the account of a service without a button. What is sent goes out one after another, so that
 * page and server agree in the end.
 */
export function useAccountSaves({ setAccount, fetch, patch, update }: AccountSavesOptions) {
  const intl = useIntl();
  const [sentSwitches, setSentSwitches] = useState<Changes[]>([]);
  /** Options that the server doesn't have yet. Those that it has refused go along with the next change. */
  const unsaved = useRef<Changes>({});
  const isSent = useRef(true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const lastWork = useRef<Promise<unknown>>(Promise.resolve());

  const runInOrder = <Result>(work: () => Promise<Result>): Promise<Result> => {
    const running = lastWork.current.then(work);
    lastWork.current = running.catch(() => undefined);
    return running;
  };

  /** Shows the account as it is by now, with what the server doesn't have yet. */
  const load = () =>
    runInOrder(async () => {
      const account = await fetch();
      setAccount({ ...account, ...unsaved.current });
    });

  /** Saves a switch at once. When the server refuses, it shows again what the server accepted last. */
  const saveSwitch = async (change: Changes) => {
    setSentSwitches((changes) => [...changes, change]);
    try {
      await runInOrder(() => patch(change));
      setAccount((account) => account && { ...account, ...change });
    } catch (error) {
      alertFailure(error, intl);
    }
    setSentSwitches((changes) => changes.filter((each) => each !== change));
  };

  const sendOptions = async () => {
    if (isSent.current) return;
    isSent.current = true;
    const changes = unsaved.current;
    try {
      const { lastSyncDate, lastSyncError } = await update(changes);
      unsaved.current = getEdited(unsaved.current, changes);
      setAccount((account) => account && { ...account, lastSyncDate, lastSyncError });
    } catch (error) {
      // What was chosen for one account is not for another.
      if ((error as ApiError).type === EXCEPTION_CHANGED_MEANWHILE) unsaved.current = {};
      alertFailure(error, intl);
    }
  };

  // What has changed just before the page closes is saved all the same.
  const saveAtOnce = useEffectEvent(() => {
    clearTimeout(timer.current);
    runInOrder(sendOptions);
  });
  useEffect(() => () => saveAtOnce(), []);

  /** Saves options together, shortly after the last of them has changed. */
  const saveOptions = (changes: Changes) => {
    setAccount((account) => account && { ...account, ...changes });
    unsaved.current = { ...unsaved.current, ...changes };
    isSent.current = false;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => runInOrder(sendOptions), SAVE_DELAY);
  };

  /** Ends the connection, once nothing is on its way any more. What was still to be sent is only if that fails. */
  const endWith = (disconnect: () => Promise<unknown>) => {
    clearTimeout(timer.current);
    const wasSent = isSent.current;
    isSent.current = true;
    return runInOrder(async () => {
      try {
        await disconnect();
        unsaved.current = {};
      } catch (error) {
        if (!wasSent) isSent.current = false;
        await sendOptions();
        throw error;
      }
    });
  };

  return { load, sentSwitches, saveSwitch, saveOptions, endWith };
}
