import { useIntl } from 'react-intl';
import { changeSettings } from '@/data/calls/changeSettings';
import { alertFailure } from '@/data/helpers/errors';
import { usePlace } from '@/data/hooks/place';
import type { Organization } from '@/data/records/organization';
import { useAppDispatch } from '@/data/store/hooks';

/**
 * Changes fields of the location the moment somebody turns a switch or picks a value. When the server refuses, the
 * fields change back and the user hears why.
 */
export function useSettingsChange(): (changes: Partial<Organization>) => Promise<void> {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { organization } = usePlace();

  return async (changes) => {
    try {
      await dispatch(changeSettings({ organizationId: organization.id, edited: changes }));
    } catch (error) {
      alertFailure(error, intl);
    }
  };
}
