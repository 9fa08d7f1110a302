import { useIntl } from 'react-intl';
import { useAutosavedText } from '@/data/hooks/useAutosavedText';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';

interface SectionNotesProps {
  of: 'company' | 'membership';
  record: { id: string | number; notes?: string };
}

/** Internal notes of the administrators on a company or member. */
export function SectionNotes({ of, record }: SectionNotesProps) {
  const intl = useIntl();
  const label = intl.formatMessage({ defaultMessage: 'Notes' });
  const notes = useAutosavedText(of, record, 'notes', label);
  return <SectionGroupTextarea header={label} label={label} placeholder={label} numberOfLines={1} {...notes} />;
}
