import type { ReactNode } from 'react';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { ListItemSelect, type ListItemSelectProps } from './ListItemSelect';

export interface SectionGroupSelectProps<Value extends string>
  extends Omit<
    ListItemSelectProps<Value>,
    'isValidAndroid' | 'textErrorAndroid' | 'textHelperAndroid' | 'textWarningAndroid'
  > {
  header?: ReactNode;
  isCollapsible?: boolean;
  isValid?: boolean;
  textError?: ReactNode;
  textHelper?: ReactNode;
  /** Shown in the place of the helper text. */
  textWarning?: ReactNode;
}

export function SectionGroupSelect<Value extends string>({
  header,
  isCollapsible,
  isValid,
  textError,
  textHelper,
  textWarning,
  ...props
}: SectionGroupSelectProps<Value>) {
  return (
    <SectionGroup header={header} isCollapsible={isCollapsible}>
      <ListItemSelect
        {...props}
        isValidAndroid={isValid}
        textErrorAndroid={textError}
        textHelperAndroid={textHelper}
        textWarningAndroid={textWarning}
      />
    </SectionGroup>
  );
}
