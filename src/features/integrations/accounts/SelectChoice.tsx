import { useIntl } from 'react-intl';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { getOptionalItems, NOT_SELECTED } from '@/ui/inputs/selectItems';
import type { ServiceAccount } from './useServiceAccount';

interface SelectChoiceProps {
  connection: ServiceAccount;
  label: string;
  textHelper?: string;
}

/** Chooses one of the things that a location has several of at the service. */
export function SelectChoice({ connection, label, textHelper }: SelectChoiceProps) {
  const intl = useIntl();
  const { chosenId, choices, choose } = connection;
  const items = choices.answer?.map(({ id, name, title }) => ({
    key: id,
    value: String(id),
    label: name ?? title ?? '',
  }));
  return (
    <ListItemSelect
      label={label}
      textHelper={textHelper}
      items={getOptionalItems(intl, items)}
      selected={String(chosenId ?? NOT_SELECTED)}
      onChange={choose}
      isDisabled={!items}
      load={items ? undefined : choices}
    />
  );
}
