import { StyleSheet } from 'react-native';
import { ButtonContainedAndroid, type ButtonContainedProps } from './ButtonContainedAndroid';

/** Full-width button for the main action of a page or dialog. */
export function ButtonBigPrimary({ style, ...props }: ButtonContainedProps) {
  return <ButtonContainedAndroid {...props} style={[styles.container, style]} />;
}

const styles = StyleSheet.create({
  container: { width: '100%' },
});
