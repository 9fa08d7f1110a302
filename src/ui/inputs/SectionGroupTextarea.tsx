import type { ReactNode } from 'react';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextareaAndroid, type TextareaAndroidProps } from './TextareaAndroid';

interface SectionGroupTextareaProps extends Omit<TextareaAndroidProps, 'textHelperAndroid'> {
  header?: ReactNode;
  headerIsLarge?: boolean;
  textHelper?: string;
}

export function SectionGroupTextarea({ header, headerIsLarge, textHelper, ...props }: SectionGroupTextareaProps) {
  return (
    <SectionGroup header={header} headerIsLarge={headerIsLarge}>
      <TextareaAndroid {...props} textHelperAndroid={textHelper} />
    </SectionGroup>
  );
}
