import { useIntl } from 'react-intl';
import { getVisibilityDescription, getVisibilityLabel } from '@/data/access/visibilityLabels';
import { useNow } from '@/data/hooks/useClock';
import type { AssignedCompany } from '@/data/records/company';
import { withCompaniesAssignedDuring } from '@/data/records/resources';
import {
  VISIBILITY_TYPE_COMPANY,
  VISIBILITY_TYPES_ARRAY,
  VISIBILITY_TYPES_ARRAY_WITH_COMPANY,
  type VisibilityType,
} from '@/data/records/visibility';
import { SectionGroupSelect } from './SectionGroupSelect';
import { getSelectItems } from './selectItems';

interface SectionGroupVisibilityProps {
  selected: VisibilityType;
  /** Visibility of the page that shows the record, if users without access to the page can't open the record either. */
  pageVisibilityType?: string;
  /** Companies to which a room or desk is assigned. Members of other companies can't see it. */
  companies?: AssignedCompany[];
  onChange: (visibilityType: VisibilityType) => void;
}

/** Select field for who can see a record, such as a room, event or product. The hint says who really can. */
export function SectionGroupVisibility({
  selected,
  pageVisibilityType,
  companies,
  onChange,
}: SectionGroupVisibilityProps) {
  const intl = useIntl();
  const now = useNow();
  const isAssigned = Boolean(withCompaniesAssignedDuring({ companies }, now, now + 1).companies?.length);
  const limits = [selected, pageVisibilityType, isAssigned && VISIBILITY_TYPE_COMPANY];
  const narrowest = VISIBILITY_TYPES_ARRAY_WITH_COMPANY.find((type) => limits.includes(type));
  return (
    <SectionGroupSelect
      label={intl.formatMessage({ defaultMessage: 'Visibility' })}
      items={getSelectItems(intl, VISIBILITY_TYPES_ARRAY, getVisibilityLabel)}
      selected={selected}
      onChange={onChange}
      textHelper={getVisibilityDescription(intl, narrowest)}
    />
  );
}
