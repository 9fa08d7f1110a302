import { type DoorAccessFormValues, isKisiConnected, isSaltoksConnected } from '@/data/access/doorAccess';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Form } from '@/data/hooks/useForm';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import { fetchKisiGroupsGet } from '../api/fetchKisiGroupsGet';
import { fetchSaltoksAccessGroupsGet } from '../api/fetchSaltoksAccessGroupsGet';

interface DoorGroupsOptions {
  form: Form<DoorAccessFormValues>;
  /** Leave a group chosen that the service no longer has. */
  isKisiGroupKept?: boolean;
  isSaltoksGroupKept?: boolean;
}

/** The groups that `SectionDoorAccess` offers, of each service that the location is connected to. */
export function useDoorGroups({ form, isKisiGroupKept = false, isSaltoksGroupKept = false }: DoorGroupsOptions) {
  const { organization } = useOrganizationContext();
  const question = { organizationId: organization.id };

  const forgetMissing = (field: keyof DoorAccessFormValues, groups: { id: string | number }[]) => {
    if (!groups.some(({ id }) => String(id) === form.getValues()[field])) form.setValues({ [field]: '' });
  };

  const kisi = useLatestResponse(
    async (location: typeof question) => {
      const groups = await fetchKisiGroupsGet(location);
      if (!isKisiGroupKept) forgetMissing('kisiGroup', groups);
      return groups;
    },
    isKisiConnected(organization) ? question : undefined,
  );
  const saltoks = useLatestResponse(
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
