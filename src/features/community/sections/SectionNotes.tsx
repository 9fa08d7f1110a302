import { useIntl } from 'react-intl';
import { useSelfSavingField } from '@/data/hooks/useSelfSavingField';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';

interface SectionNotesProps {
  /** Of the company or member. */
  id: string;
  notes: string | undefined;
  save: (notes: string) => Promise<unknown>;
}

/** What the administrators tell each other about a company or a member. */
export function SectionNotes({ id, notes = '', save }: SectionNotesProps) {
  const intl = useIntl();
  const { value, onChange, onBlur } = useSelfSavingField({ id: `notes ${id}`, stored: notes, save });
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
