import { StyleSheet, View } from 'react-native';
import type { Payer } from '@/data/records/payer';
import { PaymentMethodPicture } from '@/features/payments/artwork/PaymentMethodPicture';
import { TableText } from './TableText';

/** The card or the bank account that invoices are charged to. */
export function PaymentMethodMask({ paymentMethod }: { paymentMethod: NonNullable<Payer['paymentMethod']> }) {
  return (
    <View style={styles.row}>
      <View style={styles.picture}>
        <PaymentMethodPicture paymentMethod={paymentMethod} size={20} />
      </View>
      <TableText>{paymentMethod.mask}</TableText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  picture: { flexShrink: 0 },
});
