import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { MaterialIconPrimary } from './MaterialIconPrimary';

interface IconAdminProps {
  size?: number;
  /** Accessibility label. Defaults to "Administrator". */
  label?: string;
}

export function IconAdminWithMarginLeft({ size = 16, label }: IconAdminProps) {
  const intl = useIntl();
  return (
    <View style={styles.container}>
      <MaterialIconPrimary
        name="security"
        size={size}
        label={label ?? intl.formatMessage({ defaultMessage: 'Administrator' })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexShrink: 0, marginLeft: 4 },
});
