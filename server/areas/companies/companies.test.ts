/** @jest-environment node */
import { setPaymentStatus } from '../../money/gatewayPayments';
import { startTestServer } from '../../testClient';

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeEach(async () => {
  server = await startTestServer();
});

const read = async (email: string, path: string) => {
  const client = email ? await server.signIn(email) : server.createClient();
  return client('GET', path);
};

/** Fields of the sample records that only some users can read. */
const privateFields = ['notes', 'stripeCustomer', 'planTitle', 'billingAddress', 'creditsBalance'];

// Anna is the location's administrator, Daniel manages the company, Jonas is an ordinary member of the company, and
// Elif doesn't belong to it.
test.each([
  ['an administrator', 'anna@example.com', 'notes stripeCustomer planTitle billingAddress creditsBalance'],
  ['a manager of the company', 'daniel@example.com', 'planTitle billingAddress creditsBalance'],
  ['a member of the company', 'jonas@example.com', 'creditsBalance'],
  ['a manager of another company', 'elif@example.com', ''],
])('returns only the private company fields that %s can see', async (_, email, fields) => {
  const one = (await read(email, '/companies/v1.1/brightside')).body.company;
  const { companies } = (await read(email, '/companies/v1.0?organizationRef=harbor-pier')).body;
  const listed = companies.find(({ id }: { id: string }) => id === 'brightside');
  expect(one).toEqual(listed);
  expect(one.title).toBe('Brightside Design');
  expect(privateFields.filter((field) => field in one).join(' ')).toBe(fields);
});

test.each([
  ['an administrator', 'anna@example.com', 'notes stripeCustomer planTitle billingAddress creditsBalance'],
  ['the member', 'ben@example.com', 'planTitle billingAddress creditsBalance'],
  ['another member', 'jonas@example.com', ''],
])('returns only the private fields of a member that %s can see', async (_, email, fields) => {
  const { membership } = (await read(email, '/memberships/v1.3/3')).body;
  expect(membership.user.name).toBe('Ben');
  expect(privateFields.filter((field) => field in membership).join(' ')).toBe(fields);
});

test.each([
  ['an administrator', 'anna@example.com', 'title notes email'],
  ['a manager of the company', 'daniel@example.com', 'email'],
  ['a member of the company', 'jonas@example.com', ''],
  ['a manager of another company', 'elif@example.com', ''],
])('saves only the company fields that %s can edit', async (_, email, fields) => {
  const client = await server.signIn(email);
  const company = server.data.companies[0]!;
  const before = { ...company };
  const sent = { title: 'New', notes: 'New', email: 'new@example.com', creditsBalance: 1000 };
  await client('PUT', '/companies/v1.0/brightside', { company: sent });
  const names = Object.keys(sent) as (keyof typeof sent)[];
  expect(names.filter((name) => company[name] !== before[name]).join(' ')).toBe(fields);
  Object.assign(company, before);
});

test('adds only members of its own location to a company', async () => {
  const anna = await server.signIn('anna@example.com');
  const add = async (person: string, organizationRef: string) => {
    const isWanted = (each: { organizationRef: string; userRef: string }) =>
      each.userRef === `user-${person}` && each.organizationRef === organizationRef;
    const { id } = server.data.memberships.find(isWanted)!;
    return (await anna('POST', `/companies/v1.1/brightside/memberships/${id}`)).status;
  };
  expect([await add('ben', 'harbor-pier'), await add('ines', 'old-town-studios')]).toEqual([200, 404]);
});

test('lets only the managers of a company remove its other members', async () => {
  const removeAs = async (name: string) => {
    const client = await server.signIn(`${name}@example.com`);
    await client('DELETE', '/memberships/v1.3/7/company');
    return server.data.memberships.find(({ id }) => id === 7)?.companyRef;
  };
  expect(await removeAs('jonas')).toBe('brightside');
  // Elif manages another company.
  expect(await removeAs('elif')).toBe('brightside');
  expect(await removeAs('daniel')).toBeNull();
});

test('shows members and companies to guests only if the location makes its community public', async () => {
  const paths = ['/memberships/v1.3/3', '/companies/v1.1/brightside'];
  const pier = server.data.organizations[0]!;
  for (const path of paths) expect((await read('', path)).status).toBe(403);
  pier.communityVisibilityType = 'public';
  for (const path of paths) expect((await read('', path)).status).toBe(200);
});

test("lets members pay with the company's invoice if the subscription and a manager allow it", async () => {
  const [company, creditOption] = [server.data.companies[0]!, server.data.creditOptions[0]!];
  const manager = await server.signIn('daniel@example.com');
  const member = await server.signIn('jonas@example.com');
  const isOffered = async (client: typeof member) => {
    const { body } = await client('GET', `/credit_options/v1.0/${creditOption.id}/payment_methods`);
    return body.paymentMethods.some(({ type }: { type: string }) => type === 'PAYMENT_TYPE_CHARGE_CARD');
  };

  expect([await isOffered(manager), await isOffered(member)]).toEqual([true, false]);
  await manager('PUT', '/companies/v1.0/brightside', { company: { billMembersCredits: true } });
  expect([await isOffered(manager), await isOffered(member)]).toEqual([true, true]);
  company.billCreditsEnabled = false;
  expect([await isOffered(manager), await isOffered(member)]).toEqual([false, false]);
});

test.each(['daniel', 'jonas'])(
  'cancels the pending credit purchase by %s for a company when the company is deleted',
  async (buyer) => {
    const { data, signIn } = await startTestServer();
    const [anna, member] = [await signIn('anna@example.com'), await signIn(`${buyer}@example.com`)];
    const order = { paymentType: 'PAYMENT_TYPE_STRIPE', transactionCredits: { companyRef: 'brightside' } };
    const { paymentRequest } = (await member('POST', '/credit_options/v1.0/credits-1/purchase', order)).body;
    await anna('POST', '/companies/v1.0/brightside/delete?deleteMemberships=false');
    const company = data.companies.find(({ id }) => id === 'brightside');
    const balance = company?.creditsBalance;
    expect(data.transactionsMoney.at(-1)?.money.status).toBe('FAILED');
    setPaymentStatus(data, paymentRequest.id, 'APPROVED');
    expect(company?.creditsBalance).toBe(balance);
  },
);

test('shows a company who received the credits that it paid for', async () => {
  const { data, signIn } = await startTestServer();
  const [daniel, jonas] = [await signIn('daniel@example.com'), await signIn('jonas@example.com')];
  await daniel('PUT', '/companies/v1.0/brightside', { company: { billMembersCredits: true } });
  const permissions = { credits: 'everyone' };
  await daniel('PUT', '/payment_methods/v1.0/card-2', { paymentMethod: { permissions } });
  const buy = async (payment: object, transactionCredits = {}) => {
    const path = `/credit_options/v1.0/${data.creditOptions[0]?.id}/purchase`;
    expect((await jonas('POST', path, { ...payment, transactionCredits })).status).toBe(200);
  };
  const read = async (path: string, list: string) => (await daniel('GET', path)).body[list];

  const invoice = { paymentType: 'PAYMENT_TYPE_CHARGE_CARD' };
  await buy(invoice);
  await buy(invoice, { companyRef: 'brightside' });
  const lines = await read(`/bills/v1.1/${data.billItems.at(-1)?.billRef}/items`, 'billItems');
  const ofJonas = { userOwner: { name: 'Jonas' } };
  expect(lines.at(-2).creditOption).toMatchObject(ofJonas);
  expect(lines.at(-1).creditOption).not.toHaveProperty('userOwner');

  await buy({ paymentType: 'PAYMENT_TYPE_STRIPE_CARD', paymentMethodId: 'card-2' });
  const [payment] = await read('/transactions/v1.2/money?companyRef=brightside', 'transactionsMoney');
  expect(payment.creditOption).toMatchObject(ofJonas);
  // Credits that members pay for themselves don't need the name of the owner.
  await buy({ paymentType: 'PAYMENT_TYPE_PAYPAL' });
  expect(data.transactionsCredits.at(-1)).not.toHaveProperty('userRefOwner', 'user-jonas');
});
