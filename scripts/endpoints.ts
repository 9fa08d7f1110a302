/** Prints all endpoints of the API, as the mock server implements them. */
import createFastify from 'fastify';
import { createApi } from '../server/api';
import * as areas from '../server/areas/routes';
import { createSampleData } from '../server/data/sampleData';

const server = createFastify();
const endpoints: string[] = [];
server.addHook('onRoute', ({ method, url }) => {
  if (method !== 'HEAD') endpoints.push(`${method} /api${url}`);
});

const api = createApi(server, { data: createSampleData(), scheduledUpdates: [] });
const { socket } = api;
api.socket = (path, connect) => {
  endpoints.push(`WebSocket ${path}`);
  socket(path, connect);
};
for (const [name, addArea] of Object.entries(areas)) {
  endpoints.push(`\n${name}`);
  addArea(api);
}
console.log(endpoints.join('\n').trim());
