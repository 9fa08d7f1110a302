import { useEffect } from 'react';
import type { StoreCall } from '@/data/api/storeCall';
import { useAppDispatch } from '@/data/store/hooks';
import { usePlace } from './place';
import type { Load } from './useLoad';

/** Takes the mark of news off a list of the location around, once somebody has opened it. */
export function useBadgeDismiss(dismiss: StoreCall<{ organizationId: string }, unknown>, { isLoading }: Load) {
  const dispatch = useAppDispatch();
  const { organization, userRef } = usePlace();
  const organizationId = organization.id;

  useEffect(() => {
    // The mark stays until a later visit when this fails.
    if (!isLoading && userRef) dispatch(dismiss({ organizationId })).catch(() => undefined);
  }, [isLoading, userRef, organizationId]);
}
