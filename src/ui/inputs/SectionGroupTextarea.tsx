import type { ReactNode } from 'react';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextareaAndroid, type TextareaAndroidProps } from './TextareaAndroid';

interface SectionGroupTextareaProps extends Omit<TextareaAndroidProps, 'textHelperAndroid'> {
  header?: ReactNode;
  headerIsLarge?: boolean;
  textHelper?: string;
}

export function SectionGroupTextarea({
  header,
  headerIsLarge,
  isPaddingLeftAndroid = false,
  textHelper,
  ...props
}: SectionGroupTextareaProps) {
  return (
    <SectionGroup header={header} headerIsLarge={headerIsLarge} isPaddingLeftAndroid={isPaddingLeftAndroid}>
      <TextareaAndroid {...props} isPaddingLeftAndroid={isPaddingLeftAndroid} textHelperAndroid={textHelper} />
    </SectionGroup>
  );
}
