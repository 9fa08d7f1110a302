import { useIntl } from 'react-intl';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { getOptionalItems } from '@/ui/inputs/selectItems';

interface SelectIronWifiProps {
  label: string;
  textHelper: string;
  selected: string;
  isValid: boolean;
  onChange: (id: string) => void;
  fetchItems: () => Promise<{ id: string; name?: string }[]>;
}

/** Chooses something that the IronWiFi account has. The list is fetched when the field appears. */
export function SelectIronWifi({ fetchItems, ...select }: SelectIronWifiProps) {
  const intl = useIntl();
  const load = useLatestAnswer(fetchItems, {});
  return (
    <SectionGroupSelect
      {...select}
      load={load}
      items={getOptionalItems(
        intl,
        load.answer?.map(({ id, name = '' }) => ({ key: id, value: id, label: name })),
      )}
      textError={intl.formatMessage({ defaultMessage: 'Select a {value}.' }, { value: select.label })}
    />
  );
}
