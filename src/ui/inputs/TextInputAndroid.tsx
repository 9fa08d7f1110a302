import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { type KeyboardTypeOptions, Platform, TextInput, type TextInputProps } from 'react-native';
import { ACTION_ICON_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { FieldRow, type FieldRowProps } from './FieldRow';
import { focusLater } from './focusLater';
import { TextInputOutlinedAndroid } from './TextInputOutlinedAndroid';
import { useFieldNote } from './useFieldNote';

/** What a form can do with its fields. */
export interface TextFieldHandle {
  focus(): void;
}

export interface TextFieldProps extends FieldRowProps, Omit<TextInputProps, 'onChange' | 'onChangeText' | 'editable'> {
  ref?: Ref<TextFieldHandle>;
  value: string;
  onChange?: (text: string) => void;
  label?: string;
  /** Marks the label with "*". */
  isRequired?: boolean;
  isDisabled?: boolean;
}

export interface TextInputAndroidProps extends TextFieldProps {
  type?: 'text' | 'email' | 'number' | 'tel' | 'password';
  isValid?: boolean;
  textErrorAndroid?: ReactNode;
  textHelperAndroid?: ReactNode;
  textWarningAndroid?: ReactNode;
}

const keyboards: { [Type in NonNullable<TextInputAndroidProps['type']>]?: KeyboardTypeOptions } = {
  email: 'email-address',
  // Of what browsers call numeric, an iPhone shows the digits alone: nobody could type 12.50.
  number: Platform.OS === 'web' ? 'decimal-pad' : 'numeric',
  tel: 'phone-pad',
};

/** A field of one line. The form that draws it holds its text and whether that is valid. */
export function TextInputAndroid({
  ref,
  onChange,
  label = '',
  isRequired = false,
  isDisabled = false,
  isValid = true,
  type = 'text',
  textErrorAndroid,
  textHelperAndroid,
  textWarningAndroid,
  iconLeftNameAndroid,
  ...inputProps
}: TextInputAndroidProps) {
  const theme = useThemeNative();
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({ focus: () => focusLater(input) }), []);
  const { note, description } = useFieldNote({
    isValid,
    isDisabled,
    textError: textErrorAndroid,
    textWarning: textWarningAndroid,
    textHelper: textHelperAndroid,
  });

  return (
    <FieldRow iconLeftNameAndroid={iconLeftNameAndroid}>
      <TextInputOutlinedAndroid
        keyboardType={keyboards[type] ?? 'default'}
        secureTextEntry={type === 'password'}
        disableFullscreenUI
        // A field that sends its form keeps the focus, and the keyboard stays for what is still missing.
        blurOnSubmit={!inputProps.onSubmitEditing}
        {...inputProps}
        label={isRequired && label ? `${label}*` : label}
        isValid={isValid}
        disabled={isDisabled}
        onChangeText={onChange}
        render={(props) => <TextInput ref={input} aria-invalid={!isValid} {...props} {...description} />}
        renderIconRight={
          isValid ? undefined : () => <MaterialIcon name="error" size={ACTION_ICON_SIZE_ANDROID} color={theme.error} />
        }
      />
      {note}
    </FieldRow>
  );
}
