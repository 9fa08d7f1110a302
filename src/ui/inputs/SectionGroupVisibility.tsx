import { useIntl } from 'react-intl';
import { getVisibilityDescription, getVisibilityLabel } from '@/data/access/visibilityLabels';
import { VISIBILITY_TYPES_ARRAY, type VisibilityType } from '@/data/records/visibility';
import { SectionGroupSelect } from './SectionGroupSelect';
import { getSelectItems } from './selectItems';

interface SectionGroupVisibilityProps {
  selected: VisibilityType;
  /** Who may see the page that shows it: nobody else finds it there. */
  pageVisibilityType: string | undefined;
  onChange: (visibilityType: VisibilityType) => void;
}

/** Who may see a room, an event, a product or whatever else a form is about. */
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
