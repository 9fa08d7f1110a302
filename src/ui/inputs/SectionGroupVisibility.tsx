import { useIntl } from 'react-intl';
import { getVisibilityDescription, getVisibilityLabel } from '@/data/access/visibilityLabels';
import { VISIBILITY_TYPES_ARRAY, type VisibilityType } from '@/data/records/visibility';
import { SectionGroupSelect } from './SectionGroupSelect';
import { getSelectItems } from './selectItems';

interface SectionGroupVisibilityProps {
  selected: VisibilityType;
  /** Visibility of the page that shows the record. Users who can't see the page can't find the record either. */
  pageVisibilityType: string | undefined;
  onChange: (visibilityType: VisibilityType) => void;
}

/** Select field for who can see a record, such as a room, event or product. */
export function SectionGroupVisibility({ selected, pageVisibilityType, onChange }: SectionGroupVisibilityProps) {
  const intl = useIntl();
  const narrower = VISIBILITY_TYPES_ARRAY.find((type) => type === selected || type === pageVisibilityType);
  return (
    <SectionGroupSelect
      label={intl.formatMessage({ defaultMessage: 'Visibility' })}
      items={getSelectItems(intl, VISIBILITY_TYPES_ARRAY, getVisibilityLabel)}
      selected={selected}
      onChange={onChange}
      textHelper={getVisibilityDescription(intl, narrower)}
    />
  );
}
