import { useIntl } from 'react-intl';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { ActionIconMoreWithItems, type MoreItem } from '@/ui/buttons/ActionIconMoreWithItems';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from './SectionGroup';

interface RecordActions<Item> {
  getLabel: (record: Item) => string;
  getValue?: (record: Item) => string | undefined;
  /** Entries of a record's menu before "Edit" and "Delete". */
  getMenuItems?: (record: Item) => MoreItem[];
  onEdit: (record: Item) => void;
  deletion: {
    title: string;
    text: string;
    /** Ends once the server has deleted the record, and the store has followed. */
    remove: (record: Item) => Promise<unknown>;
  };
}

interface SectionRecordsProps<Item> extends RecordActions<Item> {
  header?: string;
  footer?: string;
  records: readonly Item[];
  /** The first answer is still to come. */
  isLoading?: boolean;
  labelAdd: string;
  onAdd: () => void;
}

/** The records that administrators set up for a location, such as its rooms: each can be changed and deleted, and more added. */
export function SectionRecords<Item extends { id: string | number }>({
  header,
  footer,
  records,
  isLoading = false,
  labelAdd,
  onAdd,
  ...actions
}: SectionRecordsProps<Item>) {
  return (
    <SectionGroup header={header} footer={footer} isLoading={isLoading && records.length === 0}>
      {records.map((record) => (
        <RecordRow key={record.id} record={record} {...actions} />
      ))}
      <ButtonsRowColumn>
        <ButtonFullListItem typeAndroid="outlined" iconLeftNameAndroid="add" label={labelAdd} onTap={onAdd} />
      </ButtonsRowColumn>
    </SectionGroup>
  );
}

function RecordRow<Item>({
  record,
  getLabel,
  getValue,
  getMenuItems,
  onEdit,
  deletion,
}: RecordActions<Item> & { record: Item }) {
  const intl = useIntl();
  const { submit: askToDelete, isSubmitting } = useConfirmedSubmit(deletion, async () => {
    await deletion.remove(record);
    animateEaseInEaseOutIOS();
  });
  const items = [
    ...(getMenuItems?.(record) ?? []),
    { label: intl.formatMessage({ defaultMessage: 'Edit' }), onTap: () => onEdit(record) },
    { label: intl.formatMessage({ defaultMessage: 'Delete' }), onTap: askToDelete, isDestructive: true },
  ];

  return (
    <ListItemLabelValue
      label={getLabel(record)}
      value={getValue?.(record)}
      isLoading={isSubmitting}
      renderIconCustom={isSubmitting ? undefined : () => <ActionIconMoreWithItems items={items} />}
    />
  );
}
