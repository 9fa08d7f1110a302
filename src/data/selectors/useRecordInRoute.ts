import { isSameId } from '@/data/comparison/ids';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { useRouteParameter } from './useRouteParameter';

/** Returns the record whose id is a parameter of the current page. Undefined if it belongs to another location. */
export function useRecordInRoute<Item extends { id: string | number; organizationRef?: string }>(
  selectItems: (state: RootState) => Item[],
  parameter: string,
): Item | undefined {
  const itemId = useRouteParameter(parameter);
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) =>
    selectItems(state).find(
      ({ id, organizationRef }) => isSameId(id, itemId) && (!organizationId || organizationRef === organizationId),
    ),
  );
}
