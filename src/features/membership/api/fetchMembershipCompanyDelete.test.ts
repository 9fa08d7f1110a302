import { createStore } from '@/data/store/createStore';
import { fetchMembershipCompanyDelete } from './fetchMembershipCompanyDelete';

test("removes a member from the company although the manager can't fetch the member's own record", async () => {
  const removed: string[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, { method } = {}) => {
    const path = String(address);
    if (method === 'DELETE') removed.push(path);
    else if (path.includes('/memberships/v1.3/7')) return new Response('{}', { status: 403 });
    return new Response(JSON.stringify({ memberships: [{ id: 7, companyRef: 'oak' }] }));
  });
  const removal = fetchMembershipCompanyDelete({ membershipId: '7', seen: { companyRef: 'oak' } });
  await createStore().dispatch(removal);
  expect(removed).toHaveLength(1);
});
