/** @jest-environment node */
import { startTestServer, type TestClient } from '../../testClient';

let server: Awaited<ReturnType<typeof startTestServer>>;
let anna: TestClient;
let ben: TestClient;
let oskar: TestClient;
beforeEach(async () => {
  server = await startTestServer();
  [anna, ben, oskar] = (await Promise.all(
    ['anna', 'ben', 'oskar'].map((name) => server.signIn(`${name}@example.com`)),
  )) as [TestClient, TestClient, TestClient];
});

const organizationRef = 'harbor-pier';
const refused = { status: 403 };
const write = async (client: TestClient, activity: object = {}) =>
  client('POST', '/activities/v1.1', { activity: { organizationRef, text: 'Hello #work', ...activity } });
const read = (client: TestClient, query = '') => client('GET', `/activities/v1.0?organizationRef=harbor-pier${query}`);
const react = (client: TestClient, reaction: object) => client('POST', '/reactions/v1.0', { reaction });

test('rejects feed requests from users without permission', async () => {
  const { id } = (await write(ben)).body.activity;
  const post = `/activities/v1.0/${id}`;
  for (const client of [oskar, server.createClient()]) {
    expect(await read(client)).toMatchObject(refused);
    expect((await client('GET', post)).body).toEqual({ activity: { id, organizationRef } });
    expect(await client('GET', `${post}/reactions?type=comment`)).toMatchObject(refused);
  }
  expect(await write(oskar)).toMatchObject(refused);
  expect(await react(oskar, { activityRef: id, type: 'like' })).toMatchObject(refused);

  const grace = await server.signIn('grace@example.com');
  expect(await grace('PUT', `/activities/v1.1/${id}`, { activity: { text: 'Mine' } })).toMatchObject(refused);
  expect(await grace('DELETE', post)).toMatchObject(refused);
  expect(await ben('PUT', `${post}/pin`)).toMatchObject(refused);
  expect((await anna('DELETE', post)).status).toBe(200);
  expect((await ben('GET', post)).body.type).toBe('EXCEPTION_STREAM_ACTIVITY_NOT_FOUND');
});

test('shows a badge for a new post only to users who can read the feed', async () => {
  const organization = server.data.organizations[0]!;
  server.data.badges = [];
  await write(anna);
  const countNews = async () => (await ben('GET', '/badges/v1.0?networkRef=network-1')).body.badges.length;
  expect(await countNews()).toBe(1);
  organization.streamVisibilityType = 'admins';
  expect(await countNews()).toBe(0);
});

test('saves only the fields of a post that its author can set, and rejects invalid posts', async () => {
  const sent = {
    userRef: 'user-anna',
    isPinned: true,
    attachments: { media: [{ key: 'photo-house' }, { key: 'none' }] },
  };
  const { activity } = (await write(ben, sent)).body;
  expect(activity).toMatchObject({
    userRef: 'user-ben',
    isPinned: false,
    attachments: { media: [{ key: 'photo-house', url: `${server.address}/files/photo-house`, width: 1600 }] },
  });
  expect((await write(ben, { text: ' ' })).status).toBe(400);
  expect((await write(ben, { attachments: { og: { url: 'javascript:alert(1)' } } })).status).toBe(400);

  const { og } = (await ben('GET', '/stream/v1.0/og?url=example.com/news')).body;
  const getPicture = async (image: string) =>
    (await write(ben, { attachments: { og: { ...og, image } } })).body.activity.attachments.og.image;
  expect(og.image).toContain(server.address);
  expect(await getPicture(`${og.image}?signature=1`)).toBe(og.image);
  expect(await getPicture('https://evil.example/eye.png')).toBeUndefined();

  const marks = server.data.badges.filter(({ activityRef }) => activityRef === activity.id);
  expect(marks.map(({ userRef }) => userRef)).toContain('user-anna');
  expect(marks.map(({ userRef }) => userRef)).not.toContain('user-ben');
});

test('lists pinned posts first', async () => {
  const { id } = (await write(ben)).body.activity;
  const [pinned, newest] = (await read(ben)).body.activities;
  expect([pinned.isPinned, newest.id]).toEqual([true, id]);
});

test('filters posts by hashtag, ignoring case', async () => {
  const { id } = (await write(ben)).body.activity;
  expect((await read(ben, '&hashtag=WORK')).body.activities).toMatchObject([{ id }]);
});

test('counts one like per user', async () => {
  const activityRef = (await write(ben)).body.activity.id;
  const like = await react(anna, { activityRef, type: 'like' });
  expect((await react(anna, { activityRef, type: 'like' })).body).toEqual(like.body);
  const { reaction } = (await react(anna, { activityRef, type: 'comment', data: { text: 'Hi!' } })).body;
  await react(ben, { activityRef, type: 'like' });
  await react(ben, { activityRef, type: 'like', parentReactionRef: reaction.id });

  const { activity } = (await anna('GET', `/activities/v1.0/${activityRef}`)).body;
  expect(activity.reactionCounts).toEqual({ like: 2, comment: 1 });
  expect(activity.ownReactions.like).toHaveLength(1);
  const { reactions } = (await ben('GET', `/activities/v1.0/${activityRef}/reactions?type=comment`)).body;
  expect(reactions).toMatchObject([{ childrenCounts: { like: 1 }, ownChildren: { like: [{}] } }]);
});

test('returns the names of the users that a comment mentions', async () => {
  const activityRef = (await write(ben)).body.activity.id;
  const { reaction } = (await react(anna, { activityRef, type: 'comment', data: { text: 'Hi @user-ben!' } })).body;
  expect(reaction.data.mentions).toEqual([{ id: 'user-ben', value: 'Ben Carter' }]);
});

test('rejects deleting the comment of another member, and hides comments that only administrators can see', async () => {
  const activityRef = (await write(ben)).body.activity.id;
  const { reaction } = (await react(anna, { activityRef, type: 'comment', data: { text: 'Hi!' } })).body;
  expect(await ben('DELETE', `/reactions/v1.0/${reaction.id}`)).toMatchObject(refused);

  const path = `/activities/v1.0/${activityRef}/reactions?type=comment`;
  expect((await ben('GET', path)).body.reactions).toHaveLength(1);
  Object.assign(server.data.organizations[0] ?? {}, { streamCommentsVisibilityType: 'admins' });
  expect((await ben('GET', path)).body.reactions).toEqual([]);
});

test('hides the name of a user who has blocked the reader, as an author and in mentions', async () => {
  const { id: activityRef } = (await write(anna)).body.activity;
  await react(anna, { activityRef, type: 'comment', data: { text: 'Ask @user-anna' } });
  const readComment = async () =>
    (await ben('GET', `/activities/v1.0/${activityRef}/reactions?type=comment`)).body.reactions[0];
  expect((await readComment()).data.mentions).toEqual([{ id: 'user-anna', value: expect.stringContaining('Anna') }]);

  server.data.blocks.push({ userRef: 'user-anna', blockedRef: 'user-ben' });
  const { user, data } = await readComment();
  expect(user).toEqual({ id: 'user-anna', restricted: true });
  expect(data.mentions).toEqual([{ id: 'user-anna', value: '' }]);
});

test('deletes the images that the author uploaded for a post along with the post', async () => {
  const file = { type: 'image/png', content: Buffer.from('') };
  server.data.files.set('own', { ...file, userRef: 'user-ben' }).set('other', { ...file, userRef: 'user-anna' });
  const { activity } = (await write(ben, { attachments: { media: [{ key: 'own' }, { key: 'other' }] } })).body;
  await anna('DELETE', `/activities/v1.0/${activity.id}`);
  expect(['own', 'other'].map((key) => server.data.files.has(key))).toEqual([false, true]);
});

test('sends reports of a post to administrators other than its author', async () => {
  const { id } = (await write(anna)).body.activity;
  const report = async () => (await ben('POST', `/activities/v1.1/${id}/report`)).body;
  expect((await report()).type).toBe('EXCEPTION_NO_OTHER_ADMINISTRATOR');
  const felix = server.data.memberships.find(({ userRef }) => userRef === 'user-felix');
  Object.assign(felix ?? {}, { roleType: 'ADMIN_ROLE_TYPE' });
  server.data.mails.length = 0;
  await report();
  expect(server.data.mails).toMatchObject([{ to: 'felix@example.com', link: expect.stringContaining(id) }]);
});
