import { StyleSheet, View } from 'react-native';
import { ButtonFullDynamicAndroid, type ButtonFullDynamicProps } from './ButtonFullDynamicAndroid';
import { RadioButtonAndroid } from './RadioButtonAndroid';

interface ProductOptionSelectProps extends Omit<ButtonFullDynamicProps, 'line1Text' | 'line2Text' | 'line3Text'> {
  title: string;
  description?: string;
  price?: string;
  isChecked?: boolean;
}

/** Row with a radio button for a plan or an option of a product. */
export function ProductOptionSelect({
  title,
  description,
  price,
  isChecked = false,
  ...props
}: ProductOptionSelectProps) {
  return (
    <ButtonFullDynamicAndroid
      role="radio"
      aria-checked={isChecked}
      line1Text={title}
      line2Text={description}
      line3Text={price}
      renderIconLeft={() => (
        <View style={styles.radioButton}>
          <RadioButtonAndroid isChecked={isChecked} />
        </View>
      )}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  /** Aligns the radio button with the first line, even if the row is higher. */
  radioButton: { flex: 1, marginTop: -6 },
});
