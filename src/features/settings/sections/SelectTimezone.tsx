import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import { useClock } from '@/data/hooks/useClock';
import { useOrganizationPatch } from '@/data/hooks/useOrganizationPatch';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { ButtonFull } from '@/ui/rows/ButtonFull';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getTimezoneItems, getTimezoneTitle } from '../rules/timezones';

/** Where the clocks hang by which the location opens and is booked. */
export function SelectTimezone() {
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization } = usePlace();
  const { id, timezoneId } = organization;
  const patch = useOrganizationPatch(id);
  const label = intl.formatMessage({ defaultMessage: 'Timezone' });

  const choose = () =>
    navigation.navigate('ModalSelectItemsNative', {
      items: getTimezoneItems(Date.now()),
      selected: timezoneId,
      onSelect: (chosen) => patch({ timezoneId: chosen }),
      isSearchBar: true,
      titleText: label,
    });

  return (
    <SectionGroup>
      <ButtonFull
        iconLeftNameAndroid="access-time"
        label={label}
        value={useClock((now) => getTimezoneTitle(timezoneId, now))}
        onTap={choose}
      />
    </SectionGroup>
  );
}
