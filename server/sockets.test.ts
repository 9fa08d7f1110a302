/** @jest-environment node */
import { request } from 'node:http';
import { startTestServer } from './testClient';

test.each([
  ['//', 400],
  ['/elsewhere', 404],
])('a socket to %s is refused, and the server goes on', async (path, status) => {
  const server = await startTestServer();
  const headers = { Connection: 'Upgrade', Upgrade: 'websocket' };
  const answer = await new Promise((resolve, reject) => {
    request({ port: new URL(server.address).port, path, headers }, resolve)
      .on('error', reject)
      .end();
  });
  expect(answer).toMatchObject({ statusCode: status });
  expect((await server.createClient()('GET', '/organizations/v1.0')).status).toBe(200);
});
