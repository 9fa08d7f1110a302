import { StyleSheet, View } from 'react-native';
import type { Payer } from '@/data/records/payer';
import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';
import { TableText } from './TableText';

/** The card or the bank account that invoices are charged to. */
export function PaymentMethodMask({ paymentMethod }: { paymentMethod: NonNullable<Payer['paymentMethod']> }) {
  const { type, mask } = paymentMethod;
  return (
    <View style={styles.row}>
      {type && (
        <MaterialIconPrimary name={type === 'card' ? 'credit-card' : 'account-balance'} size={20} style={styles.icon} />
      )}
      <TableText>{mask}</TableText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  icon: { flexShrink: 0, marginRight: 4 },
});
