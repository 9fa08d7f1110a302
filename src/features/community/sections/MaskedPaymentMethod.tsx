import { StyleSheet, View } from 'react-native';
import type { Payer } from '@/data/records/payer';
import { PaymentMethodLogo } from '@/features/payments/artwork/PaymentMethodLogo';
import { TableText } from './TableText';

/** The card or the bank account that invoices are charged to. */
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
