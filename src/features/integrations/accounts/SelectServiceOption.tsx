import { useIntl } from 'react-intl';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { NOT_SELECTED, withEmptyItem } from '@/ui/inputs/selectItems';
import type { IntegrationAccountState } from './useIntegrationAccount';

interface SelectServiceOptionProps {
  connection: IntegrationAccountState;
  label: string;
  textHelper?: string;
}

/** Selects an item of the service, such as a user group or a site. */
export function SelectServiceOption({ connection, label, textHelper }: SelectServiceOptionProps) {
  const intl = useIntl();
  const { chosenId, choices, choose } = connection;
  const items = choices.response?.map(({ id, name, title }) => ({
    key: id,
    value: String(id),
    label: name ?? title ?? '',
  }));
  return (
    <ListItemSelect
      label={label}
      textHelper={textHelper}
      items={withEmptyItem(intl, items)}
      selected={String(chosenId ?? NOT_SELECTED)}
      onChange={choose}
      isDisabled={!items}
      load={items ? undefined : choices}
    />
  );
}
