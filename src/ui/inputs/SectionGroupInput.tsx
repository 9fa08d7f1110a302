import type { ReactNode } from 'react';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextInputAndroid, type TextInputAndroidProps } from './TextInputAndroid';

interface SectionGroupInputProps extends TextInputAndroidProps {
  header?: ReactNode;
}

/** Shows `textWarning` only while the value is valid. */
export function SectionGroupInput({ header, isValid = true, textWarning, ...props }: SectionGroupInputProps) {
  return (
    <SectionGroup header={header}>
      <TextInputAndroid {...props} isValid={isValid} textWarning={isValid ? textWarning : undefined} />
    </SectionGroup>
  );
}
