import { SectionGroup } from '@/ui/sections/SectionGroup';
import { NameFields, type NameFieldsProps } from './NameFields';

export function SectionGroupNames(props: NameFieldsProps) {
  return (
    <SectionGroup>
      <NameFields {...props} />
    </SectionGroup>
  );
}
