import { type DoorAccessValues, isKisiConnected, isSaltoksConnected } from '@/data/helpers/doorAccess';
import { usePlace } from '@/data/hooks/place';
import type { Form } from '@/data/hooks/useForm';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import { fetchKisiGroupsGet } from '../api/fetchKisiGroupsGet';
import { fetchSaltoksAccessGroupsGet } from '../api/fetchSaltoksAccessGroupsGet';

interface DoorGroupsOptions {
  form: Form<DoorAccessValues>;
  /** Leave a group chosen that the service no longer has. */
  isKisiGroupKept?: boolean;
  isSaltoksGroupKept?: boolean;
}

/** The groups that `SectionDoorAccess` offers, of each service that the location is connected to. */
export function useDoorGroups({ form, isKisiGroupKept = false, isSaltoksGroupKept = false }: DoorGroupsOptions) {
  const { organization } = usePlace();
  const question = { organizationId: organization.id };

  const forgetMissing = (field: keyof DoorAccessValues, groups: { id: string | number }[]) => {
    if (!groups.some(({ id }) => String(id) === form.getValues()[field])) form.change({ [field]: '' });
  };

  const kisi = useLatestAnswer(
    async (location: typeof question) => {
      const groups = await fetchKisiGroupsGet(location);
      if (!isKisiGroupKept) forgetMissing('kisiGroup', groups);
      return groups;
    },
    isKisiConnected(organization) ? question : undefined,
  );
  const saltoks = useLatestAnswer(
    async (location: typeof question) => {
      const groups = await fetchSaltoksAccessGroupsGet(location);
      if (!isSaltoksGroupKept) forgetMissing('saltoksAccessGroup', groups);
      return groups;
    },
    isSaltoksConnected(organization) ? question : undefined,
  );

  return { kisi, saltoks, isLoading: kisi.isLoading || saltoks.isLoading };
}

export type DoorGroups = ReturnType<typeof useDoorGroups>;
