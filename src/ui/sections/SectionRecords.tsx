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
  /** Where they are fetched for this section. */
  load?: SectionLoadState;
  labelAdd: string;
  onAdd: () => void;
}

/**
 * The records that administrators set up for a location, such as its rooms: each can be changed and deleted, and more
 * added. A long list begins with what would be far below it, and can be searched.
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
