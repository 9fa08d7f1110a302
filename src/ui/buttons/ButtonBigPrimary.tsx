import { StyleSheet } from 'react-native';
import { ButtonContainedAndroid, type ButtonContainedProps } from './ButtonContainedAndroid';

/** The main action of a page, a dialog or a page body. */
export function ButtonBigPrimary({ style, ...props }: ButtonContainedProps) {
  return <ButtonContainedAndroid {...props} style={[styles.container, style]} />;
}

const styles = StyleSheet.create({
  container: { width: '100%' },
});
