import type { ReactNode } from 'react';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextareaAndroid, type TextareaAndroidProps } from './TextareaAndroid';

interface SectionGroupTextareaProps
  extends Omit<TextareaAndroidProps, 'isValidAndroid' | 'textErrorAndroid' | 'textHelperAndroid'> {
  header?: ReactNode;
  headerIsLarge?: boolean;
  isValid?: boolean;
  textError?: string;
  textHelper?: string;
}

export function SectionGroupTextarea({
  header,
  headerIsLarge,
  isValid,
  textError,
  textHelper,
  ...props
}: SectionGroupTextareaProps) {
  return (
    <SectionGroup header={header} headerIsLarge={headerIsLarge}>
      <TextareaAndroid
        {...props}
        isValidAndroid={isValid}
        textErrorAndroid={textError}
        textHelperAndroid={textHelper}
      />
    </SectionGroup>
  );
}
