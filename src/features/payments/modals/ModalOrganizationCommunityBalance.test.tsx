import { setAppStore } from '@/data/api/session';
import { tap } from '@/data/hooks/tapForTests';
import { createStore } from '@/data/store/createStore';
import { openDialogForTests } from '@/ui/modals/openDialogForTests';
import ModalOrganizationCommunityBalance from './ModalOrganizationCommunityBalance';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

test.each([
  ['CreditsGive', 'expiring', 'Give', 5, 'TRANSACTION_CREDITS_TYPE_TRANSFER_ADMIN_EXPIRING'],
  ['CreditsCharge', 'permanent', 'Charge', -5, 'TRANSACTION_CREDITS_TYPE_CHARGE_ADMIN_PERMANENT'],
  ['DayPassesGive', 'expiring', 'Give', 5, 'TRANSACTION_DAY_PASSES_TYPE_TRANSFER_ADMIN_EXPIRING'],
  ['DayPassesCharge', 'expiring', 'Charge', -5, 'TRANSACTION_DAY_PASSES_TYPE_CHARGE_ADMIN_EXPIRING'],
])(
  'the dialog %s sends the amount and the transaction type of the %s balance',
  async (name, balance, button, amount, type) => {
    const fetchMock = jest.spyOn(global, 'fetch').mockImplementation(async () => new Response('{}'));
    open(name, { isExpiring: balance === 'expiring' });
    await tap(button);
    const [change] = Object.values(JSON.parse(String(fetchMock.mock.lastCall?.[1]?.body)));
    expect(change).toMatchObject({ membershipRefOwner: 3, amount, type });
  },
);

const given = { amount: 5, type: 'TRANSACTION_CREDITS_TYPE_TRANSFER_ADMIN_PERMANENT' };

test.each([
  ['does not send a successful change again', {}, 1],
  ['does not mistake the change of another administrator for its own', { userCreatedBy: { id: 'carl' } }, 0],
  [
    'does not mistake a change of the expiring credits for one of the permanent credits',
    { type: 'TRANSACTION_CREDITS_TYPE_TRANSFER_ADMIN_EXPIRING' },
    0,
  ],
  ['does not mistake a change with another description for its own', { description: 'Welcome' }, 0],
])('%s after the response to a balance change was lost', async (_, difference, closings) => {
  const transactionsCredits: object[] = [];
  jest.spyOn(global, 'fetch').mockImplementation(async (_, { method } = {}) => {
    if (method !== 'POST') return new Response(JSON.stringify({ transactionsCredits }));
    transactionsCredits.push({
      ...given,
      date: new Date().toISOString(),
      userCreatedBy: { id: 'anna' },
      ...difference,
    });
    throw new TypeError('Network request failed');
  });
  const pageCloseBeforeCallback = jest.fn();
  open('CreditsGive', { isExpiring: false, pageCloseBeforeCallback });
  await tap('Give');
  expect(pageCloseBeforeCallback).toHaveBeenCalledTimes(closings);
  expect(transactionsCredits).toHaveLength(1);
});

function open(name: string, details: object) {
  const store = createStore();
  setAppStore(store);
  const parameters = {
    ...{ organization: { id: 'pier' }, membershipRefOwner: 3, defaultValue: '5', message: '' },
    transactions: { organizationRef: 'pier', userRef: 'ben' },
    pageCloseBeforeCallback: () => undefined,
    ...details,
  };
  openDialogForTests(ModalOrganizationCommunityBalance, parameters, {
    name: `ModalOrganizationCommunity${name}`,
    store,
    user: { id: 'anna' },
  });
}
