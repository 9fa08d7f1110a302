import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import type { Organization } from '@/data/records/organization';
import { getStringToCompare } from '@/data/texts/texts';

type Coordinates = [longitude: number, latitude: number];

/** A room or a piece of furniture, with its outline in geographic coordinates. */
export interface FloorPlanFeature {
  properties: { name?: string; customId?: string };
  geometry:
    | { type: 'Point'; coordinates: Coordinates }
    | { type: 'Polygon'; coordinates: Coordinates[][] }
    | { type: 'MultiPolygon'; coordinates: Coordinates[][][] };
}

export interface FloorPlan {
  spaces: FloorPlanFeature[];
  assets: FloorPlanFeature[];
}

interface Point {
  x: number;
  y: number;
}

/**
 * Returns the access token for floor plans. Undefined if Archilogic isn't connected: the location keeps the token after
 * disconnecting.
 */
export const getFloorPlanToken = (organization: Organization): string | undefined =>
  organization.archilogicConnectionStatus === INTEGRATION_CONNECTION_STATUS_CONNECTED
    ? organization.archilogicPublishableAccessToken
    : undefined;

/** Larger plans would be confusing on a phone. */
const MAX_ZOOM = 4;

/**
 * Creates the layout of a floor plan, with north at the top, and a marker for each desk that the plan contains. The
 * plan is as wide as the page, or wider if markers would otherwise be less than `markWidth` apart.
 */
export function createFloorPlanLayout<Desk extends { title: string }>(
  { spaces, assets }: FloorPlan,
  desks: Desk[],
  { width, markWidth }: { width: number; markWidth: number },
) {
  const corners = [...spaces, ...assets].flatMap(getOutlines).flat();
  const [west, east] = getRange(corners.map(([longitude]) => longitude));
  const [south, north] = getRange(corners.map(([, latitude]) => latitude));
  // A degree of longitude is shorter near the poles.
  const narrowing = Math.cos((((south + north) / 2) * Math.PI) / 180);
  const place = ([longitude, latitude]: Coordinates): Point => ({
    x: (longitude - west) * narrowing,
    y: north - latitude,
  });

  const marks = desks.flatMap((desk, index) => {
    const namesakes = desks.slice(0, index).filter(({ title }) => title === desk.title).length;
    const features = findFeatures([...assets, ...spaces], desk.title);
    const feature = features[namesakes] ?? features[0];
    // If several desks have the same name, but the plan contains it only once, their markers are placed side by side.
    const aside = features[namesakes] ? 0 : namesakes * markWidth;
    return feature ? [{ desk, aside, ...place(getCenter(getOutlines(feature).flat())) }] : [];
  });
  const fitting = width / ((east - west) * narrowing || 1);
  const scale = Math.min(Math.max(fitting, markWidth / getShortestDistance(marks)), fitting * MAX_ZOOM);

  const draw = (feature: FloorPlanFeature) =>
    getOutlines(feature)
      .map((outline) => outline.map(place).map(({ x, y }) => `${roundToTenth(x * scale)} ${roundToTenth(y * scale)}`))
      .map((points) => `M${points.join('L')}Z`)
      .join('');
  return {
    width: (east - west) * narrowing * scale,
    height: (north - south) * scale,
    rooms: spaces.map(draw).join(''),
    furniture: assets.map(draw).join(''),
    marks: marks.map(({ aside, desk, x, y }) => ({ desk, x: x * scale + aside, y: y * scale })),
  };
}

function getOutlines({ geometry }: FloorPlanFeature): Coordinates[][] {
  if (geometry.type === 'Point') return [[geometry.coordinates]];
  return geometry.type === 'Polygon' ? geometry.coordinates : geometry.coordinates.flat();
}

/** Finds the features whose name or custom id is the title of the desk. */
function findFeatures(features: FloorPlanFeature[], title: string): FloorPlanFeature[] {
  const name = getStringToCompare(title);
  return features.filter(({ properties }) =>
    [properties.name, properties.customId].some((text) => getStringToCompare(text) === name),
  );
}

const getRange = (values: number[]): [number, number] => [
  values.reduce((least, value) => Math.min(least, value), Number.POSITIVE_INFINITY),
  values.reduce((most, value) => Math.max(most, value), Number.NEGATIVE_INFINITY),
];

function getCenter(corners: Coordinates[]): Coordinates {
  const [west, east] = getRange(corners.map(([longitude]) => longitude));
  const [south, north] = getRange(corners.map(([, latitude]) => latitude));
  return [(west + east) / 2, (south + north) / 2];
}

/**
 * Returns the shortest distance between two markers. Markers are square, so the larger of the horizontal and vertical
 * distance counts.
 */
function getShortestDistance(marks: Point[]): number {
  const distances = marks.flatMap((one, index) =>
    marks.slice(index + 1).map((other) => Math.max(Math.abs(one.x - other.x), Math.abs(one.y - other.y))),
  );
  return getRange(distances.filter((distance) => distance > 0))[0];
}

const roundToTenth = (length: number) => Math.round(length * 10) / 10;
