import { StyleSheet, View } from 'react-native';
import { ButtonContainedAndroid, type ButtonContainedProps } from './ButtonContainedAndroid';
import { ButtonFilledTonalAndroid } from './ButtonFilledTonalAndroid';
import { ButtonOutlinedAndroid } from './ButtonOutlinedAndroid';
import { ButtonTextAndroid } from './ButtonTextAndroid';

interface ButtonFullListItemProps extends ButtonContainedProps {
  /** Use "outlined" for secondary and destructive actions, and "filled-tonal" for constructive ones. */
  typeAndroid?: 'filled-tonal' | 'outlined' | 'text';
}

const buttonsByKind = {
  'filled-tonal': ButtonFilledTonalAndroid,
  outlined: ButtonOutlinedAndroid,
  text: ButtonTextAndroid,
};

export function ButtonFullListItem({ typeAndroid, ...props }: ButtonFullListItemProps) {
  const Button = typeAndroid ? buttonsByKind[typeAndroid] : ButtonContainedAndroid;
  return (
    <View style={styles.container}>
      <Button {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexDirection: 'row', flexWrap: 'wrap', padding: 4 },
});
