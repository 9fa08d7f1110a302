import { type ReactNode, useLayoutEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

interface FormFieldsProps {
  /** Locks the fields while the form is being submitted, because later changes would not be saved. */
  isLocked: boolean;
  children: ReactNode;
}

export function FormFields({ isLocked, children }: FormFieldsProps) {
  useLayoutEffect(() => {
    if (isLocked) Keyboard.dismiss();
  }, [isLocked]);

  return (
    // Without `collapsable={false}`, Android would flatten the view, and remount the fields whenever `isLocked`
    // changes.
    <View collapsable={false} {...(isLocked && lockedProps)}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ locked: { opacity: 0.6, pointerEvents: 'none' } });

/** `inert` is for browsers, where the Tab key could still focus a field. */
const lockedProps = { 'aria-busy': true, inert: true, style: styles.locked };
