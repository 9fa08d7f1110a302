import type { ReactNode } from 'react';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { ListItemSelect, type ListItemSelectProps } from './ListItemSelect';

export interface SectionGroupSelectProps<Value extends string> extends ListItemSelectProps<Value> {
  header?: ReactNode;
  isCollapsible?: boolean;
}

export function SectionGroupSelect<Value extends string>({
  header,
  isCollapsible,
  ...props
}: SectionGroupSelectProps<Value>) {
  return (
    <SectionGroup header={header} isCollapsible={isCollapsible}>
      <ListItemSelect {...props} />
    </SectionGroup>
  );
}
