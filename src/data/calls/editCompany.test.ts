import type { Company } from '@/data/records/company';
import { FETCH_COMPANY_GET_SUCCESS } from '@/data/store/actions/companies';
import { createStore } from '@/data/store/createStore';
import { editCompany } from './editCompany';

test('sends concurrent changes one after another, each based on the latest record of the server', async () => {
  const company: Company = { id: 'acme', organizationRef: 'pier', title: 'Acme' };
  const store = createStore();
  const sent: Company[] = [];
  let kept = company;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_address, options) => {
    if (options?.body) {
      kept = JSON.parse(String(options.body)).company;
      sent.push(kept);
    }
    return new Response(JSON.stringify({ company: kept }));
  });
  store.dispatch(FETCH_COMPANY_GET_SUCCESS({ payload: { company } }));
  kept = { ...company, title: 'Acme Ltd' };

  const changes = [{ notes: 'Mine' }, { email: 'a@example.com' }].map((change) =>
    store.dispatch(editCompany({ companyId: 'acme', opened: company, edited: change })),
  );
  await Promise.all(changes);
  expect(sent).toEqual([
    { ...company, title: 'Acme Ltd', notes: 'Mine' },
    { ...company, title: 'Acme Ltd', notes: 'Mine', email: 'a@example.com' },
  ]);
  expect(store.getState().companiesReducers.companies).toEqual([
    { ...company, title: 'Acme Ltd', notes: 'Mine', email: 'a@example.com' },
  ]);
});
