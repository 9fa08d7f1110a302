import { StyleSheet, View } from 'react-native';
import type { Payer } from '@/data/records/payer';
import { PaymentMethodLogo } from '@/features/payments/artwork/PaymentMethodLogo';
import { TableText } from './TableText';

/** The default payment method for invoices, with the last digits of its number. */
export function MaskedPaymentMethod({ paymentMethod }: { paymentMethod: NonNullable<Payer['paymentMethod']> }) {
  return (
    <View style={styles.row}>
      <View style={styles.picture}>
        <PaymentMethodLogo paymentMethod={paymentMethod} size={20} />
      </View>
      <TableText>{paymentMethod.mask}</TableText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  picture: { flexShrink: 0 },
});
