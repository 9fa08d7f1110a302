import { useIntl } from 'react-intl';
import { type DoorAccessValues, isKisiConnected, isSaltoksConnected } from '@/data/helpers/doorAccess';
import { usePlace } from '@/data/hooks/place';
import type { Form } from '@/data/hooks/useForm';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { getOptionalItems } from '@/ui/inputs/selectItems';
import { SectionGroup, type SectionGroupProps } from '@/ui/sections/SectionGroup';
import type { DoorGroups } from './useDoorGroups';

interface SectionDoorAccessProps extends Pick<SectionGroupProps, 'isCollapsible' | 'footer'> {
  form: Form<DoorAccessValues>;
  groups: DoorGroups;
}

/** Whose keys open the doors of a room or a desk, or which a plan gives out. A service that doesn't answer is left out. */
export function SectionDoorAccess({
  form,
  groups: { kisi, saltoks },
  isCollapsible = true,
  footer,
}: SectionDoorAccessProps) {
  const intl = useIntl();
  const { organization } = usePlace();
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
          {...form.choice('kisiGroup')}
          iconLeftNameAndroid="lock"
          label={intl.formatMessage({ defaultMessage: 'Kisi Group' })}
          load={kisi}
          items={getOptionalItems(
            intl,
            kisi.answer?.map(({ id, name }) => ({ key: id, value: String(id), label: name })),
          )}
        />
      )}
      {isSaltoksShown && (
        <ListItemSelect
          {...form.choice('saltoksAccessGroup')}
          iconLeftNameAndroid="lock"
          label={intl.formatMessage({ defaultMessage: 'SALTO KS Access Group' })}
          load={saltoks}
          items={getOptionalItems(
            intl,
            saltoks.answer?.map(({ id, title }) => ({ key: id, value: id, label: title })),
          )}
        />
      )}
    </SectionGroup>
  );
}
