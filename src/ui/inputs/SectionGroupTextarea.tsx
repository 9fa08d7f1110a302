import type { ReactNode } from 'react';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextareaAndroid, type TextareaAndroidProps } from './TextareaAndroid';

interface SectionGroupTextareaProps extends TextareaAndroidProps {
  header?: ReactNode;
  headerIsLarge?: boolean;
}

export function SectionGroupTextarea({ header, headerIsLarge, ...props }: SectionGroupTextareaProps) {
  return (
    <SectionGroup header={header} headerIsLarge={headerIsLarge}>
      <TextareaAndroid {...props} />
    </SectionGroup>
  );
}
