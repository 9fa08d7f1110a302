import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';
import { IntlProvider } from 'react-intl';
import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import type { IntegrationAccount } from '@/data/records/integrationAccount';
import { showAlert } from '@/platform/dialogs';
import { SAVE_DELAY, useAccountSaves } from './useAccountSaves';

jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));
beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

type Options = Partial<IntegrationAccount>;

/** An account on a page and at a server, which answers when the test says so. */
function openAccount() {
  const start: IntegrationAccount = {
    connectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED,
    eventEnabled: false,
    domain: '',
  };
  const server: { account?: Options } = { account: start };
  const requests: string[] = [];
  const answers: ((isAccepted: boolean) => void)[] = [];
  const send = (name: string, change: () => void) =>
    new Promise<void>((resolve, reject) => {
      requests.push(name);
      answers.push((isAccepted) => {
        if (isAccepted) change();
        isAccepted ? resolve() : reject(new Error('Refused.'));
      });
    });
  const keep = (changes: Options) => () => {
    server.account = { ...server.account, ...changes };
  };

  const { result, unmount } = renderHook(
    () => {
      const [account, setAccount] = useState<IntegrationAccount | undefined>(start);
      const saves = useAccountSaves({
        setAccount,
        fetch: async () => ({ ...start, ...server.account }),
        patch: (change) => send(change.eventEnabled ? 'on' : 'off', keep(change)),
        update: async ({ domain }) => {
          await send(`save ${domain}`, keep({ domain, lastSyncDate: `when ${domain} was saved` }));
          return { ...start, ...server.account };
        },
      });
      const shown = account && { ...account, ...Object.assign({}, ...saves.sentSwitches) };
      const disconnect = async () => {
        await saves.endWith(() =>
          send('disconnect', () => {
            server.account = undefined;
          }),
        );
        setAccount(undefined);
      };
      return { ...saves, shown, disconnect };
    },
    { wrapper: (props) => <IntlProvider locale="en" {...props} /> },
  );

  const steps: Record<string, () => unknown> = {
    on: () => result.current.saveSwitch({ eventEnabled: true }),
    off: () => result.current.saveSwitch({ eventEnabled: false }),
    accept: () => answers.shift()?.(true),
    refuse: () => answers.shift()?.(false),
    wait: () => jest.advanceTimersByTime(SAVE_DELAY),
    disconnect: () => void result.current.disconnect().catch(() => undefined),
    close: unmount,
  };
  const run = async (step: string) => {
    const typeDomain = () => result.current.saveOptions({ ...result.current.shown!, domain: step });
    await act(async () => void (steps[step] ?? typeDomain)());
  };
  return { requests, server, run, getShown: () => result.current.shown };
}

test.each([
  ['a switch that flips back before any answer', 'on off accept accept', 'on, off'],
  ['a switch that flips twice without a connection', 'on off refuse refuse', 'on, off'],
  ['a switch whose second change is refused', 'on off accept refuse', 'on, off'],
  ['a switch whose first change is refused', 'on off refuse accept', 'on, off'],
  ['options that change quickly', 'a ab wait accept', 'save ab'],
  ['options that change while others are saved', 'a wait ab wait abc wait accept accept', 'save a, save abc'],
  ['the end of a connection during a save', 'a wait ab disconnect wait accept accept', 'save a, disconnect'],
  ['the end of a connection before a save', 'a disconnect wait accept', 'disconnect'],
  ['a connection that does not end', 'a disconnect refuse wait accept', 'disconnect, save a'],
  ['the end of a connection after a switch', 'on disconnect refuse accept', 'on, disconnect'],
])('page and server agree after %s', async (_, steps, requests) => {
  const { run, server, getShown, ...account } = openAccount();
  for (const step of steps.split(' ')) await run(step);
  expect(account.requests.join(', ')).toBe(requests);
  expect(getShown()).toEqual(server.account);
});

test('the answer to a save leaves alone what has changed since', async () => {
  const { run, getShown } = openAccount();
  for (const step of ['a', 'wait', 'ab', 'accept']) await run(step);
  expect(getShown()).toMatchObject({ domain: 'ab', lastSyncDate: 'when a was saved' });
});

test('options that could not be saved stay on the page; what changes just before it closes is saved', async () => {
  const { run, requests, getShown } = openAccount();
  for (const step of ['a', 'wait', 'refuse']) await run(step);
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(getShown()).toMatchObject({ domain: 'a' });
  for (const step of ['ab', 'close', 'wait']) await run(step);
  expect(requests).toEqual(['save a', 'save ab']);
});
