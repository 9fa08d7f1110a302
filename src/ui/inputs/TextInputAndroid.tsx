import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { type KeyboardTypeOptions, Platform, TextInput, type TextInputProps } from 'react-native';
import { MAX_NAME_LENGTH } from '@/data/forms/limits';
import { joinLines } from '@/data/texts/texts';
import { ACTION_ICON_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { FieldRow, type FieldRowProps } from './FieldRow';
import { focusAfterRender } from './focusAfterRender';
import { TextInputOutlinedAndroid } from './TextInputOutlinedAndroid';
import { useFieldHelperText } from './useFieldHelperText';
import { useNumberInputProps } from './useNumberInputProps';

/** Ref of a text field, for forms. */
export interface TextFieldHandle {
  focus(): void;
}

export interface TextFieldProps extends FieldRowProps, Omit<TextInputProps, 'onChange' | 'onChangeText' | 'editable'> {
  ref?: Ref<TextFieldHandle>;
  value: string;
  onChange?: (text: string) => void;
  label?: string;
  /** Adds "*" to the label. */
  isRequired?: boolean;
  isDisabled?: boolean;
}

export interface TextInputAndroidProps extends TextFieldProps {
  /**
   * "number" and "rate" accept numbers in the format of the user's language. Rates can have more decimals: in a rate,
   * "1,500" is 1.5 in any language.
   */
  type?: 'text' | 'email' | 'number' | 'rate' | 'tel' | 'password';
  isValid?: boolean;
  textError?: ReactNode;
  textHelper?: ReactNode;
  textWarning?: ReactNode;
}

// In browsers, iOS has no decimal separator on the numeric keyboard, so nobody could type 12.50.
const numberKeyboard = Platform.OS === 'web' ? 'decimal-pad' : 'numeric';

const keyboards: { [Type in NonNullable<TextInputAndroidProps['type']>]?: KeyboardTypeOptions } = {
  email: 'email-address',
  number: numberKeyboard,
  rate: numberKeyboard,
  tel: 'phone-pad',
};

/** Single-line text field. The form around it holds the value and validates it. */
export function TextInputAndroid({
  ref,
  value,
  onChange,
  onBlur,
  label = '',
  isRequired = false,
  isDisabled = false,
  isValid = true,
  type = 'text',
  textError,
  textHelper,
  textWarning,
  iconLeftNameAndroid,
  maxLength = MAX_NAME_LENGTH,
  ...inputProps
}: TextInputAndroidProps) {
  const theme = useThemeNative();
  const input = useRef<TextInput>(null);
  const text = useNumberInputProps({ type, value, onChange, onBlur });
  useImperativeHandle(ref, () => ({ focus: () => focusAfterRender(input) }), []);
  const { note, description } = useFieldHelperText({
    isValid,
    isDisabled,
    textError,
    textWarning,
    textHelper,
    value: text.value,
    maxLength,
  });

  return (
    <FieldRow iconLeftNameAndroid={iconLeftNameAndroid} text={text.value}>
      <TextInputOutlinedAndroid
        keyboardType={keyboards[type] ?? 'default'}
        secureTextEntry={type === 'password'}
        disableFullscreenUI
        // A field that submits its form keeps the focus, so that the keyboard stays open if something is missing.
        blurOnSubmit={!inputProps.onSubmitEditing}
        {...inputProps}
        maxLength={maxLength}
        label={isRequired && label ? `${label}*` : label}
        isValid={isValid}
        disabled={isDisabled}
        value={text.value}
        onChangeText={(typed) => text.onChange?.(joinLines(typed))}
        onBlur={text.onBlur}
        render={(props) => <TextInput ref={input} aria-invalid={!isValid} {...props} {...description} />}
        renderIconRight={
          isValid ? undefined : () => <MaterialIcon name="error" size={ACTION_ICON_SIZE_ANDROID} color={theme.error} />
        }
      />
      {note}
    </FieldRow>
  );
}
