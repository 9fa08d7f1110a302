import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';
import { compareTexts, getStringToCompare } from '@/data/texts/texts';

export interface KisiPlace {
  id: number;
  name?: string;
}

/** Fetches the places of the Kisi account, sorted by name. Of those with the same name, the newest comes first. */
export async function fetchKisiPlacesGet({ organizationId }: { organizationId: string }): Promise<KisiPlace[]> {
  const request = get('/integrations/kisi/v1.0/places', { organizationRef: organizationId });
  const { places } = await fetchJson<{ places: KisiPlace[] }>(request);
  return getSortedKisiPlaces(places);
}

export const getSortedKisiPlaces = (places: KisiPlace[]) =>
  [...places].sort(
    (one, other) => compareTexts(getStringToCompare(one.name), getStringToCompare(other.name)) || other.id - one.id,
  );
