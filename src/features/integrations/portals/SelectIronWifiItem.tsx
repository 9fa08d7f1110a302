import { useIntl } from 'react-intl';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { withEmptyItem } from '@/ui/inputs/selectItems';

interface SelectIronWifiItemProps {
  label: string;
  textHelper: string;
  selected: string;
  isValid: boolean;
  onChange: (id: string) => void;
  fetchItems: () => Promise<{ id: string; name?: string }[]>;
}

/** Selects an item of the IronWiFi account. Fetches the items when it mounts. */
export function SelectIronWifiItem({ fetchItems, ...select }: SelectIronWifiItemProps) {
  const intl = useIntl();
  const load = useLatestResponse(fetchItems, {});
  return (
    <SectionGroupSelect
      {...select}
      load={load}
      items={withEmptyItem(
        intl,
        load.response?.map(({ id, name = '' }) => ({ key: id, value: id, label: name })),
      )}
      textError={intl.formatMessage({ defaultMessage: 'Select a {value}.' }, { value: select.label })}
    />
  );
}
