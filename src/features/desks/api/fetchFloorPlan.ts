import { archilogicUrl } from '@/data/api/addresses';
import { getErrorWithFields } from '@/data/api/apiError';
import { REQUEST_TIMEOUT } from '@/data/api/fetchApi';
import { fetchWithTimeout } from '@/data/api/fetchWithTimeout';
import { parseJsonWithoutNulls } from '@/data/api/json';
import { query } from '@/data/api/path';
import type { FloorPlan, FloorPlanFeature } from '../rules/floorPlan';

interface FloorPlanRequest {
  floorId: string;
  /** Public token, which only gives read access to the operator's floors. */
  token: string;
}

/** Maximum page size of the Archilogic API. */
const PAGE_SIZE = 100;

/** Fetches a floor plan from Archilogic. */
export async function fetchFloorPlan(floor: FloorPlanRequest): Promise<FloorPlan> {
  const [spaces, assets] = await Promise.all([fetchFeatures('space', floor), fetchFeatures('asset', floor)]);
  if (spaces.length + assets.length === 0) throw getErrorWithFields({ status: 404 });
  return { spaces, assets };
}

async function fetchFeatures(
  kind: 'space' | 'asset',
  floor: FloorPlanRequest,
  offset = 0,
): Promise<FloorPlanFeature[]> {
  const { floorId, token: pubtoken } = floor;
  const { features } = await fetchWithTimeout(
    `${archilogicUrl}/v2/${kind}/${query({ floorId, pubtoken, limit: PAGE_SIZE, offset })}`,
    { credentials: 'omit' },
    REQUEST_TIMEOUT,
    async (response) => {
      const { ok, status } = response;
      // Replace errors 401 and 403, which the app would interpret as the user's own missing access.
      if (!ok) throw getErrorWithFields({ status: status === 401 || status === 403 ? 400 : status });
      return parseJsonWithoutNulls<{ features: FloorPlanFeature[] }>(await response.text());
    },
  );
  return features.length < PAGE_SIZE
    ? features
    : [...features, ...(await fetchFeatures(kind, floor, offset + PAGE_SIZE))];
}
