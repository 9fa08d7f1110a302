import { useIntl } from 'react-intl';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextareaWithKeyboardAccessory } from './TextareaWithKeyboardAccessory';

interface SectionGroupDescriptionProps {
  value: string;
  onChange: (markdown: string) => void;
}

export function SectionGroupDescription(field: SectionGroupDescriptionProps) {
  const intl = useIntl();
  const label = intl.formatMessage({ defaultMessage: 'Description' });
  return (
    <SectionGroup>
      <TextareaWithKeyboardAccessory {...field} label={label} placeholder={label} />
    </SectionGroup>
  );
}
