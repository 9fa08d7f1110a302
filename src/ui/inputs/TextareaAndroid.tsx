import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { FieldRow } from './FieldRow';
import { FIELD_PADDING_VERTICAL } from './fieldSizes';
import { focusLater } from './focusLater';
import type { TextFieldProps } from './TextInputAndroid';
import { TextInputHelperAndroid } from './TextInputHelperAndroid';
import { TextInputOutlinedAndroid } from './TextInputOutlinedAndroid';

export interface TextareaAndroidProps extends TextFieldProps {
  isValidAndroid?: boolean;
  textErrorAndroid?: string;
  textHelperAndroid?: string;
}

/** A field of several lines. */
export function TextareaAndroid({
  ref,
  onChange,
  label = '',
  isRequired = false,
  isDisabled = false,
  isValidAndroid = true,
  numberOfLines = 6,
  textErrorAndroid,
  textHelperAndroid,
  iconLeftNameAndroid,
  isPaddingLeftAndroid,
  ...inputProps
}: TextareaAndroidProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({ focus: () => focusLater(input) }), []);
  const height = numberOfLines * LINE_HEIGHT + 2 * FIELD_PADDING_VERTICAL;

  return (
    <FieldRow iconLeftNameAndroid={iconLeftNameAndroid} isPaddingLeftAndroid={isPaddingLeftAndroid}>
      <TextInputOutlinedAndroid
        disableFullscreenUI
        {...inputProps}
        label={isRequired && label ? `${label}*` : label}
        isValid={isValidAndroid}
        disabled={isDisabled}
        onChangeText={onChange}
        multiline
        render={({ style, ...props }) => <TextInput ref={input} {...props} style={[style, styles.input, { height }]} />}
      />
      <TextInputHelperAndroid
        isValid={isValidAndroid}
        isDisabled={isDisabled}
        textError={textErrorAndroid}
        textHelper={textHelperAndroid}
      />
    </FieldRow>
  );
}

const LINE_HEIGHT = 20;

const styles = StyleSheet.create({
  input: { lineHeight: LINE_HEIGHT, textAlignVertical: 'top' },
});
