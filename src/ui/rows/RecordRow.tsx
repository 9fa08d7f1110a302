import { useIntl } from 'react-intl';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { ActionIconMoreWithItems, type MenuEntry } from '@/ui/buttons/ActionIconMoreWithItems';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { ListItemLabelValue } from './ListItemLabelValue';

export interface RecordActions<Item> {
  iconLeftNameAndroid?: MaterialIconName;
  getLabel: (record: Item) => string;
  getValue?: (record: Item) => string | undefined;
  /** Further menu entries, shown before "Edit" and "Delete". */
  getMenuItems?: (record: Item) => MenuEntry[];
  onEdit: (record: Item) => void;
  deletion: RecordDeletion<Item> | ((record: Item) => RecordDeletion<Item>);
}

interface RecordDeletion<Item> {
  title: string;
  text: string;
  /** Resolves when the server has deleted the record and the store is updated. */
  remove: (record: Item) => Promise<unknown>;
}

/** Row for a record that administrators can edit and delete. */
export function RecordRow<Item>({
  record,
  iconLeftNameAndroid,
  getLabel,
  getValue,
  getMenuItems,
  onEdit,
  deletion: getDeletion,
}: RecordActions<Item> & { record: Item }) {
  const intl = useIntl();
  const deletion = typeof getDeletion === 'function' ? getDeletion(record) : getDeletion;
  const confirmation = { ...deletion, subject: getLabel(record) };
  const { submit: confirmAndDelete, isSubmitting } = useConfirmedSubmit(confirmation, async () => {
    await deletion.remove(record);
    animateEaseInEaseOutIOS();
  });
  const items = [
    ...(getMenuItems?.(record) ?? []),
    { label: intl.formatMessage({ defaultMessage: 'Edit' }), onTap: () => onEdit(record) },
    { label: intl.formatMessage({ defaultMessage: 'Delete' }), onTap: confirmAndDelete, isDestructive: true },
  ];

  return (
    <ListItemLabelValue
      iconLeftNameAndroid={iconLeftNameAndroid}
      label={getLabel(record)}
      value={getValue?.(record)}
      isLoading={isSubmitting}
      renderIconCustom={isSubmitting ? undefined : () => <ActionIconMoreWithItems items={items} />}
    />
  );
}
