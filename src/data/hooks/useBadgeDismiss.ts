import { useEffect } from 'react';
import type { StoreCall } from '@/data/api/storeCall';
import { useAppDispatch } from '@/data/store/hooks';
import { usePlace } from './place';
import type { Load } from './useLoad';

/** Takes the mark of news off a list of the location around, or off the record `of` it, once somebody has opened it. */
export function useBadgeDismiss<Of extends object = object>(
  dismiss: StoreCall<Of & { organizationId: string }, unknown>,
  { isLoading }: Load,
  of = {} as Of,
) {
  const dispatch = useAppDispatch();
  const { organization, userRef } = usePlace();
  const organizationId = organization.id;

  useEffect(() => {
    // The mark stays until a later visit when this fails.
    if (!isLoading && userRef) dispatch(dismiss({ ...of, organizationId })).catch(() => undefined);
  }, [isLoading, userRef, organizationId]);
}
