import { useNavigation, useRoute } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { isSameId } from '@/data/comparison/ids';
import { getScreenId } from '@/data/hooks/screenId';
import { useIsMounted } from '@/data/hooks/useIsMounted';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';

/** Edits that are being saved, by the id of their screen. */
const editsInFlight = new Map<string, Promise<unknown>>();

/** Lets the screen wait for this edit if the user opens it again. */
export function trackEdit(screenId: string, saving: Promise<unknown>) {
  const result = saving.catch(() => undefined);
  editsInFlight.set(screenId, result);
  result.then(() => editsInFlight.get(screenId) === result && editsInFlight.delete(screenId));
}

/**
 * Waits until an earlier edit of the same record is saved, and then replaces the record in the route's parameters with
 * the saved one. With the older record, the form would overwrite the earlier edit.
 */
export function EditInFlightGate({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  const route = useRoute();
  const { params } = route;
  const isMounted = useIsMounted();
  const [edit] = useState(() => editsInFlight.get(getScreenId(route)));
  const [staleParams] = useState(params);
  const open = useEffectEvent((result: unknown) => {
    if (isMounted.current) navigation.setParams(updateRecords(params, result));
  });
  useEffect(() => void edit?.then(open), [edit]);
  return edit && params === staleParams ? <PageBodyLoading /> : children;
}

interface StoredRecord {
  id: string | number;
}

const isRecord = (value: unknown): value is StoredRecord =>
  typeof value === 'object' && value !== null && 'id' in value;

/** Replaces the records in the parameters of a screen with those in the result of a request. */
function updateRecords(params: object = {}, result: unknown): object {
  const { payload = result } = (result ?? {}) as { payload?: unknown };
  const saved = Object.values(payload ?? {}).filter(isRecord);
  const update = (value: unknown) => (isRecord(value) && saved.find(({ id }) => isSameId(id, value.id))) || value;
  return Object.fromEntries(Object.entries(params).map(([name, value]) => [name, update(value)]));
}
