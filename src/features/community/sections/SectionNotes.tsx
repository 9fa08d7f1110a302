import { useIntl } from 'react-intl';
import type { Edit } from '@/data/api/storeChange';
import { useSelfSavingField } from '@/data/hooks/useSelfSavingField';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';

interface SectionNotesProps {
  /** The company or member. */
  record: { id: string | number; notes?: string };
  save: (edit: Edit<{ notes: string }>) => Promise<unknown>;
}

/** What the administrators tell each other about a company or a member. */
export function SectionNotes({ record, save }: SectionNotesProps) {
  const intl = useIntl();
  const { value, onChange, onBlur } = useSelfSavingField({ record, name: 'notes', save });
  const label = intl.formatMessage({ defaultMessage: 'Notes' });
  return (
    <SectionGroupTextarea
      header={label}
      label={label}
      placeholder={label}
      numberOfLines={1}
      value={value}
      onChange={onChange}
      onBlur={onBlur}
    />
  );
}
