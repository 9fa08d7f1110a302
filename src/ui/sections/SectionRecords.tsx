import { useState } from 'react';
import { useIntl } from 'react-intl';
import { getSearchResults } from '@/data/texts/search';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { needsSearch } from '@/ui/inputs/selectItems';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { type RecordActions, RecordRow } from '@/ui/rows/RecordRow';
import { Rows } from '@/ui/rows/Rows';
import { SectionGroup } from './SectionGroup';
import { SectionItemNotFound } from './SectionItemNotFound';
import { type SectionLoadState, SectionLoadStatus } from './SectionLoadStatus';

interface SectionRecordsProps<Item> extends RecordActions<Item> {
  header?: string;
  footer?: string;
  records: readonly Item[];
  /** Request for the records, if they are fetched for this section only. */
  load?: SectionLoadState;
  labelAdd: string;
  onAdd: () => void;
}

/**
 * Lets administrators add, edit and delete the records of a location, such as its rooms. Long lists have a search
 * field, and their "Add" button is at the top.
 */
export function SectionRecords<Item extends { id: string | number }>({
  header,
  footer,
  records,
  load,
  labelAdd,
  onAdd,
  ...actions
}: SectionRecordsProps<Item>) {
  const intl = useIntl();
  const [searchValue, setSearchValue] = useState('');
  const isLong = needsSearch(records);
  const isSearching = isLong && !isStringTrimmedEmpty(searchValue);
  const found = isSearching ? getSearchResults([...records], searchValue, actions.getLabel) : records;

  const buttonAdd = (
    <ButtonsRowColumn>
      <ButtonFullListItem typeAndroid="outlined" iconLeftNameAndroid="add" label={labelAdd} onTap={onAdd} />
    </ButtonsRowColumn>
  );
  return (
    <SectionGroup header={header} footer={footer}>
      {load && records.length === 0 && <SectionLoadStatus load={load} />}
      {isLong && (
        <>
          {buttonAdd}
          <TextInputAndroid
            iconLeftNameAndroid="search"
            label={intl.formatMessage({ defaultMessage: 'Search' })}
            value={searchValue}
            onChange={setSearchValue}
          />
          {found.length === 0 && <SectionItemNotFound />}
        </>
      )}
      <Rows items={found}>{(record) => <RecordRow record={record} {...actions} />}</Rows>
      {!isLong && buttonAdd}
    </SectionGroup>
  );
}
