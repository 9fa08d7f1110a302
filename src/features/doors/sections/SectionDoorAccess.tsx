import { useIntl } from 'react-intl';
import { type DoorAccessFormValues, isKisiConnected, isSaltoksConnected } from '@/data/access/doorAccess';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Form } from '@/data/hooks/useForm';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { withEmptyItem } from '@/ui/inputs/selectItems';
import { SectionGroup, type SectionGroupProps } from '@/ui/sections/SectionGroup';
import type { DoorGroups } from './useDoorGroups';

interface SectionDoorAccessProps extends Pick<SectionGroupProps, 'isCollapsible' | 'footer'> {
  form: Form<DoorAccessFormValues>;
  groups: DoorGroups;
}

/**
 * Selects the access groups of a room, desk or plan, for each connected lock service. Hides services whose groups
 * failed to load.
 */
export function SectionDoorAccess({
  form,
  groups: { kisi, saltoks },
  isCollapsible = true,
  footer,
}: SectionDoorAccessProps) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const isKisiShown = isKisiConnected(organization) && !kisi.error;
  const isSaltoksShown = isSaltoksConnected(organization) && !saltoks.error;
  if (!isKisiShown && !isSaltoksShown) return null;

  return (
    <SectionGroup
      header={intl.formatMessage({ defaultMessage: 'Access' })}
      isCollapsible={isCollapsible}
      footer={footer}
    >
      {isKisiShown && (
        <ListItemSelect
          {...form.getSelectProps('kisiGroup')}
          iconLeftNameAndroid="lock"
          label={intl.formatMessage({ defaultMessage: 'Kisi Group' })}
          load={kisi}
          items={withEmptyItem(
            intl,
            kisi.response?.map(({ id, name }) => ({ key: id, value: String(id), label: name })),
          )}
        />
      )}
      {isSaltoksShown && (
        <ListItemSelect
          {...form.getSelectProps('saltoksAccessGroup')}
          iconLeftNameAndroid="lock"
          label={intl.formatMessage({ defaultMessage: 'SALTO KS Access Group' })}
          load={saltoks}
          items={withEmptyItem(
            intl,
            saltoks.response?.map(({ id, title }) => ({ key: id, value: id, label: title })),
          )}
        />
      )}
    </SectionGroup>
  );
}
