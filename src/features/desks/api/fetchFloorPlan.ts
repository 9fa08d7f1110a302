import { urlArchilogic } from '@/data/api/addresses';
import { getErrorWithFields } from '@/data/api/apiError';
import { REQUEST_TIMEOUT } from '@/data/api/fetchApi';
import { fetchWithTimeout } from '@/data/api/fetchWithTimeout';
import { parseJsonWithoutNulls } from '@/data/api/json';
import { query } from '@/data/api/path';
import type { FloorPlan, PlanFeature } from '../rules/floorPlan';

interface FloorPlanRequest {
  floorId: string;
  /** Lets anybody read the operator's floors, and do nothing else. */
  token: string;
}

/** How many Archilogic hands out at once. */
const PAGE_SIZE = 100;

/** The plan of a floor, as Archilogic has it. */
export async function fetchFloorPlan(floor: FloorPlanRequest): Promise<FloorPlan> {
  const [spaces, assets] = await Promise.all([fetchFeatures('space', floor), fetchFeatures('asset', floor)]);
  if (spaces.length + assets.length === 0) throw getErrorWithFields({ status: 404 });
  return { spaces, assets };
}

async function fetchFeatures(kind: 'space' | 'asset', floor: FloorPlanRequest, offset = 0): Promise<PlanFeature[]> {
  const { floorId, token: pubtoken } = floor;
  const { features } = await fetchWithTimeout(
    `${urlArchilogic}/v2/${kind}/${query({ floorId, pubtoken, limit: PAGE_SIZE, offset })}`,
    { credentials: 'omit' },
    REQUEST_TIMEOUT,
    async (response) => {
      const { ok, status } = response;
      // A token that it doesn't take says nothing of what the user may see here.
      if (!ok) throw getErrorWithFields({ status: status === 401 || status === 403 ? 400 : status });
      return parseJsonWithoutNulls<{ features: PlanFeature[] }>(await response.text());
    },
  );
  return features.length < PAGE_SIZE
    ? features
    : [...features, ...(await fetchFeatures(kind, floor, offset + PAGE_SIZE))];
}
