import type { FastifyInstance } from 'fastify';
import { type FloorPlanFeature, getFloorPlanToken } from '@/features/desks/rules/floorPlan';
import type { Data } from '../data/data';

/** Each location that uses Archilogic has one floor there, with one room for each desk. */
export const getFloorId = (organizationId: string) => `${organizationId}-floor-1`;

const ROOMS_IN_ROW = 3;
/** In metres. */
const ROOM_SIZE = { width: 9, depth: 7 };
/** In degrees of latitude. */
const DEGREES_PER_METRE = 1 / 111_320;
const corner = { longitude: 9.987, latitude: 53.543 };

/** Mock API of Archilogic, which provides the floor plans of locations. */
export function addFloorPlanApi(server: FastifyInstance, data: Data) {
  const add = (kind: 'space' | 'asset', draw: (title: string, index: number) => FloorPlanFeature) =>
    server.get<{ Querystring: Record<string, string | undefined> }>(`/v2/${kind}/`, (request, reply) => {
      const { floorId, pubtoken, limit, offset } = request.query;
      const owner = data.organizations.find((each) => pubtoken && getFloorPlanToken(each) === pubtoken);
      if (!owner) return reply.code(401).send({ message: 'Unauthorized' });
      if (floorId !== getFloorId(owner.id)) return reply.code(404).send({ message: 'Not found' });
      const features = data.desks.filter(({ organizationRef }) => organizationRef === owner.id);
      const start = Number(offset ?? 0);
      return reply.send({
        type: 'FeatureCollection',
        features: features.map(({ title }, index) => draw(title, index)).slice(start, start + Number(limit ?? 100)),
      });
    });
  add('space', (_, index) => createRectangle(`Room ${index + 1}`, index, 0));
  add('asset', (title, index) => createRectangle(title, index, 2));
}

/** Draws a rectangle in a room, with a distance in metres from its walls. */
function createRectangle(name: string, index: number, distance: number): FloorPlanFeature {
  const left = (index % ROOMS_IN_ROW) * ROOM_SIZE.width + distance;
  const top = Math.floor(index / ROOMS_IN_ROW) * ROOM_SIZE.depth + distance;
  const [right, bottom] = [left + ROOM_SIZE.width - 2 * distance, top + ROOM_SIZE.depth - 2 * distance];
  const outline = [
    [left, top],
    [right, top],
    [right, bottom],
    [left, bottom],
    [left, top],
  ].map(([x = 0, y = 0]): [number, number] => [
    corner.longitude + (x * DEGREES_PER_METRE) / Math.cos((corner.latitude * Math.PI) / 180),
    corner.latitude - y * DEGREES_PER_METRE,
  ]);
  return { properties: { name }, geometry: { type: 'Polygon', coordinates: [outline] } };
}
