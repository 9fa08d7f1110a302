import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClock } from '@/data/hooks/useClock';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { createObservable } from '@/data/store/createObservable';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { ButtonFull } from '@/ui/rows/ButtonFull';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getTimezoneItems, getTimezoneTitle } from '../rules/timezones';
import { useAutosaveSettings } from './useAutosaveSettings';

/** Sets the location's time zone, which applies to its opening hours and bookings. */
export function SelectTimezone() {
  const intl = useIntl();
  const navigation = useNavigation();
  const { timezoneId } = useOrganizationContext().organization;
  const label = intl.formatMessage({ defaultMessage: 'Timezone' });
  const change = useAutosaveSettings(label);
  const title = useClock((now) => getTimezoneTitle(timezoneId, now));

  const { submit } = useConfirmedSubmit(
    {
      title: intl.formatMessage({ defaultMessage: 'Change Timezone' }),
      text: intl.formatMessage({
        defaultMessage:
          'Times will be shown in the new timezone. After the change, check upcoming bookings, events, and visits, as their times may be different.',
      }),
    },
    async (chosen: string) => change({ timezoneId: chosen }),
  );

  const choose = () => {
    const items = getTimezoneItems(Date.now());
    const selected = items.find((item) => item.label === title)?.value;
    navigation.navigate('ModalSelectItemsNative', {
      choice: createObservable({ items, onSelect: (chosen: string) => chosen !== selected && submit(chosen) }),
      selected,
      titleText: label,
    });
  };

  return (
    <SectionGroup>
      <ButtonFull iconLeftNameAndroid="access-time" label={label} value={title} onTap={choose} />
    </SectionGroup>
  );
}
