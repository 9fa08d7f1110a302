import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { type RecordActions, RecordRow } from '@/ui/rows/RecordRow';
import { Rows } from '@/ui/rows/Rows';
import { PartLoad, type PartLoadState } from './PartLoad';
import { SectionGroup } from './SectionGroup';

interface SectionRecordsProps<Item> extends RecordActions<Item> {
  header?: string;
  footer?: string;
  records: readonly Item[];
  /** Where they are fetched for this section. */
  load?: PartLoadState;
  labelAdd: string;
  onAdd: () => void;
}

/** The records that administrators set up for a location, such as its rooms: each can be changed and deleted, and more added. */
export function SectionRecords<Item extends { id: string | number }>({
  header,
  footer,
  records,
  load,
  labelAdd,
  onAdd,
  ...actions
}: SectionRecordsProps<Item>) {
  return (
    <SectionGroup header={header} footer={footer}>
      {load && records.length === 0 && <PartLoad load={load} />}
      <Rows items={records}>{(record) => <RecordRow record={record} {...actions} />}</Rows>
      <ButtonsRowColumn>
        <ButtonFullListItem typeAndroid="outlined" iconLeftNameAndroid="add" label={labelAdd} onTap={onAdd} />
      </ButtonsRowColumn>
    </SectionGroup>
  );
}
