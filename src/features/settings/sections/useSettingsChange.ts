import { usePlace } from '@/data/hooks/place';
import { useFieldChange } from '@/data/hooks/useFieldChange';
import type { Organization } from '@/data/records/organization';

/** Returns a function that changes settings of the location without a save button. */
export const useSettingsChange = () => useFieldChange<Organization>('organization', usePlace().organization.id);
