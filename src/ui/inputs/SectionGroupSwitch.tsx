import type { ReactNode } from 'react';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { ListItemSwitch, type ListItemSwitchProps } from './ListItemSwitch';

interface SectionGroupSwitchProps extends ListItemSwitchProps {
  header?: ReactNode;
  textHelper?: ReactNode;
  /** Shown instead of the helper text. */
  textWarning?: ReactNode;
}

export function SectionGroupSwitch({ header, textHelper, textWarning, ...props }: SectionGroupSwitchProps) {
  return (
    <SectionGroup header={header} footer={textWarning ? undefined : textHelper} footerWarning={textWarning}>
      <ListItemSwitch {...props} />
    </SectionGroup>
  );
}
