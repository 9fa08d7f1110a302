import type { Company } from '@/data/records/company';
import { FETCH_COMPANY_GET_SUCCESS } from '@/data/store/actions/companies';
import { createStore } from '@/data/store/createStore';
import { changeCompany } from './changeCompany';

test('changes are sent one after another, each with all that the store holds by then', async () => {
  const company: Company = { id: 'acme', organizationRef: 'pier', title: 'Acme' };
  const store = createStore();
  const requests: { sent: Company; answer: () => void }[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (_address, options) =>
      new Promise((resolve) => {
        const sent = JSON.parse(String(options?.body)).company;
        requests.push({ sent, answer: () => resolve(new Response(JSON.stringify({ company: sent }))) });
      }),
  );
  store.dispatch(FETCH_COMPANY_GET_SUCCESS({ payload: { company } }));

  const notes = store.dispatch(changeCompany({ company, changes: { notes: 'Mine' } }));
  const email = store.dispatch(changeCompany({ company, changes: { email: 'a@example.com' } }));
  store.dispatch(FETCH_COMPANY_GET_SUCCESS({ payload: { company: { ...company, title: 'Acme Ltd' } } }));
  const changed = { title: 'Acme Ltd', notes: 'Mine', email: 'a@example.com' };
  expect(store.getState().companiesReducers.companies).toEqual([{ ...company, ...changed }]);

  await new Promise(setImmediate);
  expect(requests).toHaveLength(1);
  requests[0]?.answer();
  await notes;
  await new Promise(setImmediate);
  requests[1]?.answer();
  await email;
  expect(requests[1]?.sent).toMatchObject(changed);
  expect(store.getState().companiesReducers.companies).toEqual([{ ...company, ...changed }]);
});
