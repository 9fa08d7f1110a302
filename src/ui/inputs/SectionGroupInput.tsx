import type { ReactNode } from 'react';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextInputAndroid, type TextInputAndroidProps } from './TextInputAndroid';

interface SectionGroupInputProps extends Omit<TextInputAndroidProps, 'textHelperAndroid' | 'textWarningAndroid'> {
  header?: ReactNode;
  textError?: ReactNode;
  textHelper?: ReactNode;
  /** Shown while the field is valid, in the place of the helper text. */
  textWarning?: ReactNode;
}

export function SectionGroupInput({
  header,
  isValid = true,
  textError,
  textErrorAndroid = textError,
  textHelper,
  textWarning,
  ...props
}: SectionGroupInputProps) {
  return (
    <SectionGroup header={header}>
      <TextInputAndroid
        {...props}
        isValid={isValid}
        textErrorAndroid={textErrorAndroid}
        textHelperAndroid={textHelper}
        textWarningAndroid={isValid ? textWarning : undefined}
      />
    </SectionGroup>
  );
}
