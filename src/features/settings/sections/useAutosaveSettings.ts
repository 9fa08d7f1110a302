import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useAutosaveFields } from '@/data/hooks/useAutosaveFields';
import type { Organization } from '@/data/records/organization';

/** Returns a function that changes settings of the location without a save button. `label` names them in alerts. */
export const useAutosaveSettings = (label: string) =>
  useAutosaveFields<Organization>('organization', useOrganizationContext().organization.id, label);
