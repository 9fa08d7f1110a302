import { type DoorAccessFormValues, isKisiConnected, isSaltoksConnected } from '@/data/access/doorAccess';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Form } from '@/data/hooks/useForm';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import { fetchKisiGroupsGet } from '../api/fetchKisiGroupsGet';
import { fetchSaltoksAccessGroupsGet } from '../api/fetchSaltoksAccessGroupsGet';

interface DoorGroupsOptions {
  form: Form<DoorAccessFormValues>;
  /** Whether to keep the selected group if the lock service no longer has it. */
  isMissingKisiGroupKept?: boolean;
  isMissingSaltoksGroupKept?: boolean;
}

/** Fetches the access groups for `SectionDoorAccess` from each connected lock service. */
export function useDoorGroups({
  form,
  isMissingKisiGroupKept = false,
  isMissingSaltoksGroupKept = false,
}: DoorGroupsOptions) {
  const { organization } = useOrganizationContext();
  const request = { organizationId: organization.id };

  const resetMissingGroup = (field: keyof DoorAccessFormValues, groups: { id: string | number }[]) => {
    if (!groups.some(({ id }) => String(id) === form.getValues()[field])) form.setValues({ [field]: '' });
  };

  const kisi = useLatestResponse(
    async (location: typeof request) => {
      const groups = await fetchKisiGroupsGet(location);
      if (!isMissingKisiGroupKept) resetMissingGroup('kisiGroup', groups);
      return groups;
    },
    isKisiConnected(organization) ? request : undefined,
  );
  const saltoks = useLatestResponse(
    async (location: typeof request) => {
      const groups = await fetchSaltoksAccessGroupsGet(location);
      if (!isMissingSaltoksGroupKept) resetMissingGroup('saltoksAccessGroup', groups);
      return groups;
    },
    isSaltoksConnected(organization) ? request : undefined,
  );

  return { kisi, saltoks, isLoading: kisi.isLoading || saltoks.isLoading };
}

export type DoorGroups = ReturnType<typeof useDoorGroups>;
